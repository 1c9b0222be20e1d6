import type { ComponentProps, ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChevronRightIcon, type IconProps } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { InfoText, Label } from '@/ui/typography';

type AddressListItemProps = ComponentProps<typeof Touchable> & {
  title?: string;
  subtitle?: string;
  isDefault?: boolean;
  icon?: ComponentType<IconProps>;
};

export function AddressListItem({
  title,
  subtitle,
  isDefault,
  icon: Icon = ChevronRightIcon,
  style,
  ...row
}: AddressListItemProps) {
  const { borderColor, fontColor } = useTheme();
  return (
    <Touchable accessibilityRole="button" {...row} style={[styles.row, { borderColor }, style]}>
      <View style={styles.texts}>
        {isDefault && <InfoText color="accentColor">Default</InfoText>}
        <Label style={styles.title}>{title}</Label>
        {subtitle ? <InfoText color="placeholderColor">{subtitle}</InfoText> : null}
      </View>
      <Icon testID="AddressListItem.EditIcon" width={16} height={16} fill={fontColor} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 60,
    marginHorizontal: spacing.screenPadding,
    paddingVertical: 16,
    borderBottomWidth: 1,
  },
  texts: { flex: 1, gap: 6 },
  title: { fontFamily: fonts.bold },
});
