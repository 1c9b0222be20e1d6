import { StyleSheet, View } from 'react-native';
import { formatCurrency, type Money } from '@/core/money';
import { useCashRates } from '@/domain/wallet/creditBack';
import { useBranding } from '@/ui/enterprises/appConfig';
import { useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Bold, InfoText, SectionTitle } from '@/ui/typography';
import { FooterTop } from './FooterTop';

/** The room that a page leaves at the end of its content, for the footer with its badge. */
export const FOOTER_ROOM = 200;

/** What the payment will earn. The page's button covers the footer's lower part. */
export function CreditBackPreviewFooter({
  transaction,
}: {
  transaction: { creditBackEarned: Money };
}) {
  const { creditBackEarned } = transaction;
  const { tileColor } = useTheme();
  const { currentPlan } = useCashRates();
  const { appName } = useBranding();
  if (!currentPlan?.isValid || creditBackEarned.value === 0) return null;

  return (
    <View style={[styles.footer, { backgroundColor: tileColor }]}>
      <FooterTop />
      <SectionTitle center style={styles.title}>
        You'll earn <Bold color="accentColor">{formatCurrency(creditBackEarned)}</Bold> back
      </SectionTitle>
      <InfoText center opacity={0.6}>
        by paying with {appName}
      </InfoText>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 150, gap: 2 },
  title: { marginTop: 4, fontSize: ResponsiveSize(17) },
});
