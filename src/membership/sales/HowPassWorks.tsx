import { StyleSheet } from 'react-native';
import Svg, { Circle, Path, Rect, type SvgProps } from 'react-native-svg';
import { config } from '@/core/config';
import { Button } from '@/ui/buttons/Button';
import { fonts, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Label, Title } from '@/ui/typography';
import { openWebBrowser } from '@/ui/web/webLinks';
import { BreakdownBox, Slogan } from './PassBreakdown';

const paragraphs = [
  'Members earn 20% back on all food and beverage charges of a bill that they pay by credit card through the app.',
  'From the 1st of each month, they also receive a $50 reward toward any $150+ meal.',
  'Tips, gratuities, delivery or service fees, and any part of the bill covered by discounts, bonuses or prepaid balances do NOT earn Savora Cash Back.',
];

export function HowPassWorks() {
  const { tileColor, borderColor, white } = useTheme();
  return (
    <BreakdownBox>
      <Slogan>THE SMARTEST WAY TO DINE OUT</Slogan>
      <Title accessibilityRole="header" style={styles.title}>
        How membership works
      </Title>
      <Label style={styles.text}>{paragraphs.join('\n\n')}</Label>
      <ReviewBlock style={styles.picture} />
      <Button
        label="Terms and conditions"
        color={tileColor}
        onPress={() => openWebBrowser(`${config.WEBSITE}/subscription-terms`)}
        style={[styles.terms, { borderColor }]}
        textStyle={{ color: white }}
      />
    </BreakdownBox>
  );
}

/** A bill under review, with what it earns marked. */
function ReviewBlock(root: SvgProps) {
  const { tileAction, secondaryTextColor, green, white } = useTheme();
  const line = { strokeWidth: 7, strokeLinecap: 'round' } as const;
  return (
    <Svg width={240} height={140} viewBox="0 0 240 140" fill="none" {...root}>
      <Rect width={240} height={140} rx={16} fill={tileAction} />
      <Path
        d="M24 28h90M186 28h30M24 52h60M192 52h24M24 76h76M180 76h36"
        stroke={secondaryTextColor}
        {...line}
      />
      <Path d="M58 110h70M176 110h40" stroke={green} {...line} />
      <Circle cx={32} cy={110} r={12} fill={green} />
      <Path d="m27 110 4 4 7-8" stroke={white} {...line} strokeWidth={2.5} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  title: {
    fontFamily: fonts.extrabold,
    fontSize: ResponsiveSize(28),
    lineHeight: ResponsiveSize(34),
  },
  text: { marginTop: 8, marginBottom: 44, lineHeight: ResponsiveSize(22) },
  picture: { alignSelf: 'center', marginBottom: 32 },
  terms: { justifyContent: 'flex-start', marginTop: 11, borderWidth: 2 },
});
