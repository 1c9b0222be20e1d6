import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { universalLocationsLabel } from '@/domain/labels';
import { PassShield } from '@/illustrations/BrandedPassShield';
import { fonts, SCREEN_WIDTH, spacing } from '@/ui/theme';
import { InfoText, Label } from '@/ui/typography';
import { useCashAccount } from '../useCashAccount';

/** Tells what buying cash brings the member. */
export function PassCreditBanner() {
  const { currentPlan, highestOption } = useCashAccount();
  if (currentPlan?.isValid)
    return (
      <Banner
        title="Load your wallet for a larger bonus up front"
        text="Note, you will NOT earn Savora Cash Back when you redeem from your wallet balance."
      >
        <View style={styles.shield}>
          <PassShield width={35} height={44} />
        </View>
      </Banner>
    );
  if (!highestOption?.bonus) return null;
  return (
    <Banner
      title={`Pay ahead for up to ${highestOption.bonus}% bonus up front`}
      text={`Add funds and use your Savora Wallet at ${universalLocationsLabel()}+ amazing restaurants, bars & cafes on Savora.`}
    />
  );
}

type BannerProps = { title: string; text: string; children?: ReactNode };

const Banner = ({ title, text, children }: BannerProps) => (
  <View style={styles.row}>
    {children}
    <View style={styles.texts}>
      <Label style={styles.title}>{title}</Label>
      <InfoText color="placeholderColor" style={styles.text}>
        {text}
      </InfoText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 12,
    maxWidth: SCREEN_WIDTH - 2 * spacing.screenPadding,
    marginTop: 10,
  },
  shield: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
  texts: { flexShrink: 1, gap: 4 },
  title: { fontFamily: fonts.semibold, lineHeight: 20 },
  text: { lineHeight: 18 },
});
