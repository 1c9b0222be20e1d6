import { StyleSheet, View } from 'react-native';
import { useBranding } from '@/ui/enterprises/appConfig';
import { QuestionMarkIcon, SecurityShieldIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { fonts, useTheme } from '@/ui/theme';
import { InfoText, SubText } from '@/ui/typography';

/** Leads to the page on how a card is protected. */
export function PaymentBlurb({ onPress }: { onPress: () => void }) {
  const { tileAccent, borderColor, placeholderColor } = useTheme();
  const { appName } = useBranding();
  return (
    <Touchable
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.box, { backgroundColor: tileAccent, borderColor }]}
    >
      <SecurityShieldIcon />
      <View style={styles.texts}>
        <InfoText style={styles.heading}>Bank Level Security</InfoText>
        <SubText color="placeholderColor">{appName} doesn't store your card details</SubText>
      </View>
      <QuestionMarkIcon accessibilityLabel="Tap for more information" fill={placeholderColor} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderWidth: 1,
    borderRadius: 12,
  },
  texts: { flex: 1, gap: 4 },
  heading: { fontFamily: fonts.bold },
});
