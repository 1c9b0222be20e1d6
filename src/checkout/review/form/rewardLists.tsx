// A list folds to the row that is chosen, so that the page stays short. A press on that row takes the
// choice back.
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/core/money';
import { getProjectAccounts } from '@/domain/storeHooks';
import { PaymentOptionTile } from '@/funds/cards/PaymentOptionTile';
import type { Payable } from '@/payment/transaction/payable';
import { ChevronRightIcon, ChevronUpIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { Label } from '@/ui/typography';
import { RewardOptionTile } from './RewardOptionTile';
import { NO_REWARD, type ReviewChoice } from './reviewChoice';

type ChoiceProps = {
  transaction: Payable;
  choice: ReviewChoice;
  onChange: (choice: ReviewChoice) => void;
};

/** The rewards alone: the balance is asked for afterwards. */
export function CheckoutRewardSelector(props: ChoiceProps) {
  const { transaction, choice } = props;
  const isChosen = choice.reward !== undefined;
  const hasValidOffer = transaction.validOffers.length > 0;
  const list = useFoldingList(props, isChosen);
  const canFold = isChosen || transaction.isExpensing || !hasValidOffer;
  return (
    <View>
      <View role="radiogroup" aria-label="Rewards" style={styles.tiles}>
        <OfferTiles {...props} list={list} />
        {hasValidOffer && <NoRewardTile text="Don't use a reward" choice={choice} list={list} />}
      </View>
      {(!list.isOpen || canFold) && (
        <SelectorFooter label={list.isOpen ? 'Hide rewards' : 'Show rewards'} list={list} />
      )}
    </View>
  );
}

/** The balance is one choice among the rewards. */
export function CheckoutRewardAndBalanceSelector(props: ChoiceProps) {
  const { transaction, choice } = props;
  const { balanceAmountAvailable, validOffers, isExpensing } = transaction;
  const isBalanceSelected = choice.usesBalance === true;
  const list = useFoldingList(props, isBalanceSelected || choice.reward !== undefined);
  const hasHouseAccount = getProjectAccounts({ includeZeroBalance: false }).length > 0;
  const hasBalance = balanceAmountAvailable.value > 0;
  return (
    <View>
      <View role="radiogroup" aria-label="Rewards & Balances" style={styles.tiles}>
        {hasBalance && list.shows(isBalanceSelected) && (
          <PaymentOptionTile
            text={hasHouseAccount ? 'Savora Balance' : 'Savora Cash'}
            subText={balanceAvailable(transaction)}
            offerAmount={balanceToUse(transaction)}
            isSelected={isBalanceSelected}
            onPress={() => list.press(isBalanceSelected, { usesBalance: true })}
          />
        )}
        <OfferTiles {...props} list={list} />
        {(validOffers.length > 0 || hasBalance || isExpensing) && (
          <NoRewardTile text="Don't use a reward or balance" choice={choice} list={list} />
        )}
      </View>
      {!list.isOpen && <SelectorFooter label="Show other" list={list} />}
    </View>
  );
}

/** Yes or no, after the reward. */
export function BalanceQuestion({ transaction, choice, onChange }: ChoiceProps) {
  const { usesBalance } = choice;
  const answer = (answered: boolean) =>
    onChange({ ...choice, usesBalance: answered === usesBalance ? undefined : answered });
  return (
    <View role="radiogroup" aria-label="Balance" style={styles.tiles}>
      {usesBalance !== false && (
        <PaymentOptionTile
          text="Use my Savora balance"
          subText={balanceAvailable(transaction)}
          offerAmount={usesBalance ? balanceToUse(transaction) : undefined}
          isSelected={usesBalance}
          onPress={() => answer(true)}
        />
      )}
      {usesBalance !== true && (
        <PaymentOptionTile
          text="Don't use my balance"
          isSelected={usesBalance === false}
          onPress={() => answer(false)}
        />
      )}
    </View>
  );
}

const balanceAvailable = ({ balanceAmountAvailable }: Payable) =>
  `${formatCurrency(balanceAmountAvailable)} Available`;

const balanceToUse = ({ balanceAmountAvailable, balanceAmountNeeded }: Payable) =>
  formatCurrency(Math.min(balanceAmountAvailable.value, balanceAmountNeeded.value));

type FoldingList = ReturnType<typeof useFoldingList>;

function useFoldingList({ transaction, onChange }: ChoiceProps, isChosen: boolean) {
  // Until the member opens or folds it, the list is open while they have something to answer.
  const [wish, setWish] = useState<boolean>();
  const isOpen = wish ?? !(isChosen || transaction.isExpensing);
  return {
    isOpen,
    shows: (isSelected: boolean) => isOpen || isSelected,
    toggle: () => setWish(!isOpen),
    press(isSelected: boolean, choice: ReviewChoice) {
      onChange(isSelected ? {} : choice);
      setWish(isSelected || undefined);
    },
  };
}

const OfferTiles = ({ transaction, choice, list }: ChoiceProps & { list: FoldingList }) =>
  transaction.offers
    .filter(({ id }) => list.shows(id === choice.reward))
    .map((offer) => (
      <RewardOptionTile
        key={offer.id}
        offer={offer}
        transaction={transaction}
        selected={offer.id === choice.reward}
        onPress={() => list.press(offer.id === choice.reward, { reward: offer.id })}
      />
    ));

type NoRewardTileProps = { text: string; choice: ReviewChoice; list: FoldingList };

function NoRewardTile({ text, choice, list }: NoRewardTileProps) {
  const isSelected = choice.reward === NO_REWARD;
  if (!list.shows(isSelected)) return null;
  const press = () => list.press(isSelected, { reward: NO_REWARD });
  return <PaymentOptionTile text={text} isSelected={isSelected} onPress={press} />;
}

function SelectorFooter({ label, list }: { label: string; list: FoldingList }) {
  const { subtleGrey } = useTheme();
  const Chevron = list.isOpen ? ChevronUpIcon : ChevronRightIcon;
  return (
    <Touchable
      accessibilityRole="button"
      aria-expanded={list.isOpen}
      onPress={list.toggle}
      style={styles.footer}
    >
      <Label opacity={0.5}>{label}</Label>
      <Chevron height={11} fill={subtleGrey} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tiles: { gap: 8 },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 12,
    marginBottom: -12,
  },
});
