import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { formatCurrency } from '@/core/money';
import { universalLocationsLabel } from '@/domain/labels';
import { fonts, SCREEN_WIDTH, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { CardTitle, InfoText, Label, SectionTitle, type TextProps } from '@/ui/typography';
import { DollarIcon, LocationPin, StarIcon } from './ringIcons';

/** Why to pay ahead. `bonusAmount` is the largest on sale. */
export const PassBreakdown = ({ bonusAmount }: { bonusAmount?: number }) => (
  <BreakdownBox>
    <Slogan center>THE SMARTEST WAY TO DINE OUT</Slogan>
    <CardTitle center accessibilityRole="header">
      Get rewarded for supporting your favorite restaurants
    </CardTitle>
    <PassBonusBreakdown
      icon={<DollarIcon />}
      title={
        bonusAmount === undefined
          ? 'Free dining credit'
          : `Up to ${formatCurrency(bonusAmount, false)} in free dining credit`
      }
      description="Increase your spending power when you pay ahead."
    />
    <PassBonusBreakdown
      icon={<LocationPin />}
      title={`Over ${universalLocationsLabel()}+ locations across the US`}
      description="Use your balance on food and beverage at top restaurants, bars & cafes."
    />
    <PassBonusBreakdown
      icon={<StarIcon />}
      title="MORE JOY"
      description="Discover, dine, get a bonus, repeat."
    />
  </BreakdownBox>
);

type PassBonusBreakdownProps = {
  icon: ReactNode;
  title: string;
  description: string;
  titleFontWeight?: 'bold';
};

export function PassBonusBreakdown(props: PassBonusBreakdownProps) {
  const { icon, title, description, titleFontWeight } = props;
  const isLight = useTheme().type === 'light';
  return (
    <View style={styles.row}>
      {icon}
      <View style={styles.texts}>
        <SectionTitle mv={4} style={{ fontFamily: fonts[titleFontWeight ?? 'medium'] }}>
          {title}
        </SectionTitle>
        <Label
          {...(isLight ? { color: '#C3C3C3' } : { color: 'white', opacity: 0.6 })}
          style={styles.description}
        >
          {description}
        </Label>
      </View>
    </View>
  );
}

export const BreakdownBox = ({ children }: ViewProps) => <View style={styles.box}>{children}</View>;

export const Slogan = ({ style, ...text }: TextProps) => (
  <InfoText color="accentColor" {...text} style={[styles.slogan, style]} />
);

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    width: SCREEN_WIDTH - 2 * spacing.screenPadding,
    marginTop: 18,
    paddingHorizontal: 8,
    paddingBottom: 28,
  },
  slogan: {
    marginTop: 24,
    marginBottom: 8,
    fontFamily: fonts.bold,
    lineHeight: ResponsiveSize(18),
    letterSpacing: 1,
  },
  row: { flexDirection: 'row', marginTop: 20 },
  texts: { flex: 1, marginLeft: 16 },
  description: { lineHeight: ResponsiveSize(21) },
});
