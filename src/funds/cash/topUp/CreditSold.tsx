import { StyleSheet, View } from 'react-native';
import { useLabelConstants } from '@/domain/storeHooks';
import { SoldOutIcon } from '@/ui/icons/pictures';
import { useTheme } from '@/ui/theme';
import { Heading, InfoText } from '@/ui/typography';

/** Stands in place of a group's credit options when it has none to sell. */
export function CreditSold() {
  const { tileColor, borderColor } = useTheme();
  const { houseAccount } = useLabelConstants();
  return (
    <View style={[styles.notice, { backgroundColor: tileColor, borderColor }]}>
      <SoldOutIcon />
      <Heading center mt={8}>
        {houseAccount}s are Sold Out
      </Heading>
      <InfoText center color="secondaryTextColor" style={styles.text}>
        We will notify you when more {houseAccount} offers become available.
      </InfoText>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: 8, padding: 24, borderWidth: 1, borderRadius: 12 },
  text: { maxWidth: 260, lineHeight: 19 },
});
