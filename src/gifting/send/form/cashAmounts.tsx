import { Keyboard, Text } from 'react-native';
import { colors } from '@/core/colors';
import { useTracking } from '@/core/events/tracking';
import { formatCurrency } from '@/core/money';
import { TopUpButtons } from '@/funds/cash/topUp/TopUpButtons';
import type { CreditOption } from '@/store/records/cash';
import { FirstLoad } from '@/ui/feedback/FirstLoad';
import { parseCurrencyInput } from '@/ui/fields/currencyInput';
import { DropdownSelector } from '@/ui/fields/DropdownSelector';
import { useTheme } from '@/ui/theme';
import { GiftOptionButton, GiftOptionButtonText, GiftOptionRow } from './choiceButtons';
import { AmountField, type FieldProps, Question } from './giftFields';
import type { CashGift } from './useCashGift';

const GIFT_AMOUNT_OPTIONS = [50, 100, 200, 300].map((value) => ({
  value,
  label: formatCurrency(value, false),
}));

const BONUS_DESTINATION_OPTIONS = [
  { value: 'self', label: "Keep for yourself (We won't tell)" },
  { value: 'gift', label: 'Include in the gift' },
] as const;

export function AmountFromBalance(field: FieldProps & { gift: CashGift }) {
  const { log } = useTracking();
  const { balance, draft, change } = field.gift;

  function choose(value: number) {
    log('select_gift_amount', { gift_default_option_amt: value });
    change({ amount: parseCurrencyInput(value) });
  }

  return (
    <Question asks="Choose an amount">
      <AmountField
        {...field}
        balance={balance}
        tooMuch="You don't have this much Savora cash available to gift"
      />
      {GIFT_AMOUNT_OPTIONS.every(({ value }) => value <= balance) && (
        <GiftOptionRow aria-label="Usual amounts">
          {GIFT_AMOUNT_OPTIONS.map(({ value, label }) => {
            const active = value === draft.amount.value;
            return (
              <GiftOptionButton key={value} active={active} onPress={() => choose(value)}>
                <GiftOptionButtonText active={active}>{label}</GiftOptionButtonText>
              </GiftOptionButton>
            );
          })}
        </GiftOptionRow>
      )}
    </Question>
  );
}

export function AmountToBuy({ gift }: { gift: CashGift }) {
  const { tileAccent } = useTheme();
  const { log } = useTracking();
  const isBonusGiven = gift.draft.bonusDestination === 'gift';

  function choose(option?: CreditOption) {
    const pressed = option ?? gift.option;
    log('click_gift_prepurchase_amount', {
      gift_amt: pressed?.payAmount,
      gift_bonus_percent: pressed?.bonus,
      campaign_name: gift.campaignName,
    });
    gift.chooseOption(option);
  }

  return (
    <>
      <Question asks="Choose an amount">
        {gift.options.length === 0 && <FirstLoad load={gift.loadOptions} />}
        <TopUpButtons
          options={gift.options}
          value={gift.option}
          onChange={choose}
          showBonusAsTotal={isBonusGiven}
          payActionLabel={isBonusGiven ? 'Pay' : 'Gift'}
          getActionLabel={isBonusGiven ? 'Gift' : 'Get'}
          showWarning={false}
          color={tileAccent}
        />
      </Question>
      {gift.option && <BonusDestination gift={gift} option={gift.option} />}
    </>
  );
}

function BonusDestination({ gift, option }: { gift: CashGift; option: CreditOption }) {
  const { log } = useTracking();
  const total = `(${formatCurrency(option.creditAmount, false)} Gift Total)`;
  const choices = BONUS_DESTINATION_OPTIONS.map(({ value, label }) => ({
    value,
    label: value === 'gift' ? `${label} ${total}` : label,
  }));
  return (
    <Question
      asks={
        <Text>
          How would you like to use your{' '}
          <Text style={{ color: colors.green }}>{option.bonus}% Bonus</Text>
          {` ($${option.bonusAmount}) ?`}
        </Text>
      }
    >
      <DropdownSelector
        options={choices}
        value={choices.find(({ value }) => value === gift.draft.bonusDestination)}
        onFocus={Keyboard.dismiss}
        onChange={({ value }) => {
          log('select_bonus_destination', { bonus_gifted: value === 'gift' });
          gift.change({ bonusDestination: value });
        }}
      />
    </Question>
  );
}
