import { useEffect, useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { checkLocationPermission } from '@/domain/position/locationPermission';
import { getCashBalance } from '@/domain/storeHooks';
import { BrandHeading } from '@/payment/pickLocation/BrandHeading';
import type { PayPageProps } from '@/payment/transaction/payPages';
import type { CurrencyInputValue } from '@/ui/fields/currencyInput';
import { focusWhenSettled } from '@/ui/fields/focusWhenSettled';
import { useModal } from '@/ui/modals/useModal';
import { useWhenActive } from '@/ui/pager/useWhenActive';
import { EntryPage } from '../EntryPage';
import { useBillSearch } from '../useBillSearch';
import { codeEntry, handedInCode, noCode, typedCode } from './checkCode';
import { AmountInput, CheckCodeInput } from './entryInputs';
import { NeedHelpPill } from './NeedHelpPill';

/** Dollars. A card can't be charged this little. */
const TOO_LITTLE = 0.5;

/** The number on the bill or, where the register isn't connected, its amount. */
export function TicketSelector(page: PayPageProps & { showBrandButton: boolean }) {
  const { isActive, transaction, ticketCode: handedIn } = page;
  const { provider, location, isPOSEnabled } = transaction;
  const { log } = useTracking();
  const [code, setCode] = useState(noCode);
  const [amount, setAmount] = useState<CurrencyInputValue>({ value: 0, label: '' });
  const entry = codeEntry(provider, transaction.ticketPrefixOverride);
  const { findBill, isSearching } = useBillSearch(page);
  const openLegacyTicket = useLegacyTicket(page, onContinue);

  async function openIntegratedTicket(ticketCode: string) {
    if ((await findBill({ ticketCode })) === 'none') transaction.setIssueFlag();
  }

  const input = useRef<TextInput>(null);
  const wasFocused = useRef(false);
  function focusOnCheckInput() {
    wasFocused.current = true;
    input.current?.focus();
  }

  // At once, and before the search below: any later, and it could drop the bill that was found.
  useWhenActive(isActive, () => {
    transaction.destroyTicket();
    if (!handedIn && !wasFocused.current) return focusWhenSettled(focusOnCheckInput);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: who comes back to the page stays on it.
  useEffect(() => {
    if (!isActive || !handedIn) return;
    const { code, prefix } = handedInCode(handedIn, provider?.prefixes);
    setCode(code);
    if (prefix) transaction.setTicketPrefixOverride(prefix);
    openIntegratedTicket(handedIn);
  }, [handedIn]);

  async function onContinue() {
    log('click_next_in_payment');
    await checkLocationPermission();
    if (isPOSEnabled) await openIntegratedTicket(code.ticketCode);
    else if (amount.value) openLegacyTicket(amount.value);
  }

  const isEntered = isPOSEnabled
    ? code.ticketCodeWithoutPrefill !== ''
    : (amount.value ?? 0) > TOO_LITTLE;
  const onSubmitEditing = () => isEntered && onContinue();

  return (
    <EntryPage
      onPressEmpty={focusOnCheckInput}
      canContinue={isActive && isEntered}
      onContinue={onContinue}
      loading={isSearching(code.ticketCode)}
    >
      {page.showBrandButton && (
        <BrandHeading brand={transaction.brand} description={location?.address} />
      )}
      {isPOSEnabled ? (
        <CheckCodeInput
          ref={input}
          entry={entry}
          value={code.ticketCodeWithoutPrefill}
          onChangeText={(text) => setCode(typedCode(entry, text))}
          handlePrefillFieldPress={focusOnCheckInput}
          onSubmitEditing={onSubmitEditing}
        />
      ) : (
        <AmountInput
          ref={input}
          transaction={transaction}
          value={amount}
          onChangeValue={setAmount}
          onSubmitEditing={onSubmitEditing}
        />
      )}
      <NeedHelpPill provider={provider} location={location} onClose={focusOnCheckInput} />
    </EntryPage>
  );
}

/** Makes a bill of the typed amount. A member with a balance is first told, once, what to expect. */
function useLegacyTicket({ transaction, goToNext }: PayPageProps, onContinue: () => void) {
  const { forceOpenModal } = useModal();
  const balance = getCashBalance();
  const wasTold = useRef(false);

  return (amount: number) => {
    if (balance > 0 && !wasTold.current) {
      wasTold.current = true;
      forceOpenModal('LegacyPaymentAlert', { onDismiss: onContinue });
      return;
    }
    transaction.openLegacyTicket(amount);
    Keyboard.dismiss();
    goToNext();
  };
}
