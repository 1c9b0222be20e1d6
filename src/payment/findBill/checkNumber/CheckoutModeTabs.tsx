import { StyleSheet, View } from 'react-native';
import { BillIcon, QRCodeIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { InfoText } from '@/ui/typography';

export type CheckoutMode = 'ticket_number' | 'qr_code';

type CheckoutModeTabsProps = { mode: CheckoutMode; onModeChange: (mode: CheckoutMode) => void };

const tabs = [
  { mode: 'ticket_number', label: 'Check Number', Icon: BillIcon },
  { mode: 'qr_code', label: 'Pay with QR Code', Icon: QRCodeIcon },
] as const;

export function CheckoutModeTabs({ mode: shown, onModeChange }: CheckoutModeTabsProps) {
  const { tileAccent, borderBlue, white, fontColor } = useTheme();
  return (
    <View style={[styles.tabs, { backgroundColor: tileAccent }]}>
      {tabs.map(({ mode, label, Icon }) => {
        const isSelected = mode === shown;
        const color = isSelected ? white : fontColor;
        return (
          <Touchable
            key={mode}
            accessibilityRole="button"
            accessibilityState={{ selected: isSelected }}
            aria-pressed={isSelected}
            onPress={() => onModeChange(mode)}
            style={[styles.tab, isSelected && { backgroundColor: borderBlue }]}
          >
            <Icon width={16} height={16} fill={color} />
            <InfoText color={color} style={styles.label}>
              {label}
            </InfoText>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: {
    flexDirection: 'row',
    marginTop: spacing.screenPadding,
    marginHorizontal: spacing.screenPadding,
    marginBottom: 8,
    padding: 4,
    borderRadius: 12,
  },
  tab: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.tiny,
    height: 44,
    borderRadius: 9,
  },
  label: { fontFamily: fonts.bold },
});
