/*
 * Shows a bordered notice in the theme's colours that nothing is left to buy. The product's name
 * comes from useLabelConstants and stands in both sentences; the heading adds a plain "s", so the
 * label has to be a singular noun that takes one.
 */
import { StyleSheet } from 'react-native';
import { useLabelConstants } from '@/domain/storeHooks';
import { SoldOutIcon } from '@/ui/icons/pictures';
import { useTheme } from '@/ui/theme';
import { Heading, InfoText } from '@/ui/typography';
import { Inset } from '../Section';

export function CreditSold() {
  const { tileColor, borderColor } = useTheme();
  const { houseAccount } = useLabelConstants();
  return (
    <Inset style={[styles.notice, { backgroundColor: tileColor, borderColor }]}>
      <SoldOutIcon />
      <Heading center mt={8}>
        {houseAccount}s are Sold Out
      </Heading>
      <InfoText center color="secondaryTextColor" style={styles.text}>
        We will notify you when more {houseAccount} offers become available.
      </InfoText>
    </Inset>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: 8, padding: 24, borderWidth: 1, borderRadius: 12 },
  text: { maxWidth: 260, lineHeight: 19 },
});
