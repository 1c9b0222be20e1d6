import {
  type ComponentProps,
  type Ref,
  useCallback,
  useEffect,
  useId,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import type { PaymentMethod } from '@/store/records/user';
import type { FieldHandle } from '@/ui/fields/FormTextField';
import { AddCardIcon, CaretDownIcon } from '@/ui/icons';
import { useModal } from '@/ui/modals/useModal';
import { Touchable } from '@/ui/Touchable';
import { fonts, useTheme } from '@/ui/theme';
import { InfoText, Label } from '@/ui/typography';
import { CardRow, cardLine, generateCardLabel } from './CardRow';
import { usePaymentMethods, useWereCardsRead } from './usePaymentMethods';

type CardSelectorProps = Omit<ComponentProps<typeof Touchable>, 'ref'> & {
  value?: PaymentMethod;
  onChange: (card: PaymentMethod | undefined) => void;
  /** The empty text drops the heading. */
  label?: string;
  hideNativePay?: boolean;
  /** It never chooses a card by itself. */
  allowEmptyValue?: boolean;
  emptyLabel?: string;
  selectedCardSuffix?: string;
  innerStyle?: StyleProp<ViewStyle>;
  onOverlayChange?: (isShown: boolean) => void;
  /** `focus` opens the list, `blur` closes it. */
  ref?: Ref<FieldHandle>;
};

const addCardLine = { icon: AddCardIcon, label: 'Add new card' };

/** The card that pays. A press opens the list of all, in place. */
export function CardSelector({
  value,
  onChange,
  label = 'Payment Method',
  hideNativePay,
  allowEmptyValue,
  emptyLabel,
  selectedCardSuffix,
  innerStyle,
  onOverlayChange,
  ref,
  style,
  ...touchable
}: CardSelectorProps) {
  const theme = useTheme();
  const { log } = useTracking();
  const { openModal } = useModal();
  const { cards, unreadLabel, readCards } = useCardList(hideNativePay);
  const [isOpened, setOpen] = useState(false);
  // While a purchase runs, the card that shows stays the one that is being charged.
  const isOpen = isOpened && !touchable.disabled;
  const box = useRef<View>(null);
  const listId = useId();

  function setOverlayShown(isShown: boolean) {
    setOpen(isShown);
    onOverlayChange?.(isShown);
  }
  useImperativeHandle(ref, () => ({
    focus: () => setOverlayShown(true),
    blur: () => setOverlayShown(false),
  }));

  // biome-ignore lint/correctness/useExhaustiveDependencies: a choice that the page cleared stays empty.
  useEffect(() => {
    if (value || allowEmptyValue || cards.length === 0) return;
    onChange(cards.length === 1 ? cards[0] : cards.find(({ isDefault }) => isDefault));
  }, [cards]);

  function choose(card: PaymentMethod) {
    onChange(card);
    setOverlayShown(false);
    // The row goes away, and with it the keyboard's place on the page.
    if (Platform.OS === 'web') box.current?.focus();
  }

  function addNewCard() {
    log('add_payment_method');
    openModal('AddCard', { onCardCreated: choose });
  }

  function press() {
    if (cards.length > 0) setOverlayShown(!isOpen);
    else if (unreadLabel) readCards();
    else addNewCard();
  }

  const isChosen = ({ id }: PaymentMethod) => id === value?.id;
  const restingBorder = theme.type === 'light' ? theme.borderColor : 'transparent';

  return (
    <Touchable
      ref={box}
      accessible={!isOpen}
      accessibilityRole="combobox"
      accessibilityLabel={`${label || 'Payment Method'}${value ? `, ${generateCardLabel(value)}` : ''}`}
      aria-expanded={isOpen}
      aria-controls={listId}
      activeOpacity={isOpen ? 1 : 0.8}
      {...touchable}
      onPress={() => requestAnimationFrame(press)}
      style={[styles.round, style]}
    >
      <View
        id={listId}
        style={[
          styles.round,
          styles.box,
          isOpen ? styles.open : styles.closed,
          {
            backgroundColor: theme.textFieldBackgroundColor,
            borderColor: isOpen ? theme.borderBlue : restingBorder,
          },
          innerStyle,
        ]}
      >
        {label ? (
          <InfoText color="placeholderColor" mt={4}>
            {label}
          </InfoText>
        ) : null}
        {isOpen ? (
          <>
            {[...cards.filter(isChosen), ...cards.filter((card) => !isChosen(card))].map((card) => (
              <CardRow
                key={card.id}
                {...cardLine(card)}
                onPress={() => {
                  log('select_payment_card');
                  choose(card);
                }}
              />
            ))}
            <CardRow {...addCardLine} onPress={addNewCard} />
          </>
        ) : (
          <>
            {value && <CardRow {...cardLine(value)} labelSuffix={selectedCardSuffix} disabled />}
            {cards.length === 0 && (
              <CardRow {...(unreadLabel ? { label: unreadLabel } : addCardLine)} disabled />
            )}
            {allowEmptyValue && !value && emptyLabel ? (
              <Label style={styles.emptyLabel}>{emptyLabel}</Label>
            ) : null}
            <View style={styles.caret}>
              <CaretDownIcon fill={theme.fontColor} />
            </View>
          </>
        )}
      </View>
    </Touchable>
  );
}

/** Asks the server at once. It stays the same list until a card changes. */
function useCardList(hideNativePay?: boolean) {
  const { availableCards, fetchAllCreditCards } = usePaymentMethods();
  const wereRead = useWereCardsRead();
  const [hasFailed, setFailed] = useState(false);
  const readCards = useCallback(async () => {
    setFailed(false);
    setFailed(!(await fetchAllCreditCards()));
  }, [fetchAllCreditCards]);
  useEffect(() => void readCards(), [readCards]);

  const cards = useMemo(
    () => availableCards.filter(({ type }) => !hideNativePay || type !== 'Native'),
    [availableCards, hideNativePay],
  );
  const progress = hasFailed ? 'Not loaded. Try again' : 'Loading your cards…';
  return { cards, readCards, unreadLabel: wereRead ? undefined : progress };
}

const styles = StyleSheet.create({
  round: { borderRadius: 12 },
  box: { minHeight: 55, justifyContent: 'center', gap: 4 },
  // The padding makes up for the border, so that the content stays where it is.
  closed: {
    borderWidth: 1,
    paddingVertical: 7,
    paddingLeft: 15,
    paddingRight: 32,
    pointerEvents: 'none',
  },
  open: { borderWidth: 2, paddingVertical: 6, paddingHorizontal: 14 },
  emptyLabel: { marginVertical: 10, fontFamily: fonts.bold },
  caret: { position: 'absolute', top: 26, right: 16 },
});
