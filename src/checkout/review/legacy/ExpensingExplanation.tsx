import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/core/money';
import { useUser } from '@/domain/member/useUser';
import { getProjectAccounts } from '@/domain/storeHooks';
import { useCashRates } from '@/domain/wallet/creditBack';
import { useFeature } from '@/store/features';
import { Seperator, SeperatorArea } from '@/ui/layout/separators';
import { fonts } from '@/ui/theme';
import { BaseText, BlockTitle, Label } from '@/ui/typography';

type ExpensingExplanationProps = {
  /** In percent, at the restaurant of the bill. Without a bill it is the plan's own. */
  rate?: number;
};

/** The balance against the card: only what the card pays earns credit back. */
export function ExpensingExplanation(props: ExpensingExplanationProps) {
  const { planPercent = 0 } = useCashRates();
  const { rate = planPercent } = props;
  const closingClause = useClosingClause();
  return (
    <View style={styles.column}>
      <BlockTitle center accessibilityRole="header" style={styles.heavy}>
        Use my balance
      </BlockTitle>
      <Label color="lighterGrey" style={styles.paragraph}>
        Use your available balance to minimize today’s credit card charges.
      </Label>
      <Label color="lighterGrey" style={styles.paragraph}>
        Note that you <BaseText style={styles.heavy}>will not earn {rate}% back</BaseText> on the
        portion of your bill covered by your balance{closingClause}
      </Label>
      <SeperatorArea style={styles.versus}>
        <Seperator />
        <Label center color="accentColor" style={[styles.heavy, styles.versusLabel]}>
          VS
        </Label>
        <Seperator />
      </SeperatorArea>
      <BlockTitle center accessibilityRole="header" style={styles.heavy}>
        Charge my card
      </BlockTitle>
      <Label color="lighterGrey" style={styles.paragraph}>
        Business meal? Charge your full bill to your credit card to earn {rate}% back on the full
        bill amount for future personal use.
      </Label>
      <Label color="lighterGrey" style={styles.paragraph}>
        Simply expense your receipt with your workplace as you normally would!
      </Label>
    </View>
  );
}

/** A balance that is all cash has had its bonus when it was bought. */
function useClosingClause(): string {
  const { newCheckoutFlow } = useFeature();
  const hasHouseAccount = getProjectAccounts({ includeZeroBalance: false }).length > 0;
  const stats = useUser()?.stats;
  const bonus = stats?.totalUnspentCashback;
  const percentage = stats?.totalUnspentCashbackBonusPercentage ?? 0;
  if (!newCheckoutFlow.active || hasHouseAccount || !bonus || percentage <= 0.2) return '.';
  return ` because you already received ${formatCurrency(bonus)} (${percentage}%) free in bonuses when your balance was purchased.`;
}

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch', alignItems: 'center', paddingHorizontal: 16 },
  heavy: { fontFamily: fonts.extrabold },
  paragraph: { maxWidth: 300, marginTop: 10, lineHeight: 24, textAlign: 'center' },
  versus: { alignSelf: 'stretch', marginVertical: 24, marginHorizontal: 40 },
  versusLabel: { width: 80 },
});
