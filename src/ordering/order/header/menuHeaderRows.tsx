import type { ComponentType, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { ChevronRightIcon, type IconProps } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { Heading } from '@/ui/typography';
import { SubHeading } from './SubHeading';

export function MenuHeaderButtons({ style, ...view }: ViewProps) {
  const { tileAction } = useTheme();
  return <View {...view} style={[styles.block, { borderBottomColor: tileAction }, style]} />;
}

type MenuHeaderButtonProps = {
  icon: ComponentType<IconProps>;
  /** Without it the row can't be pressed, and has no chevron. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

export function MenuHeaderButton({ icon: Icon, onPress, style, children }: MenuHeaderButtonProps) {
  const { fontColor } = useTheme();
  const content = (
    <>
      <View style={styles.icon}>
        <Icon width={22} height={32} fill={fontColor} />
      </View>
      {children}
    </>
  );
  if (!onPress) return <View style={[styles.row, style]}>{content}</View>;
  return (
    <Touchable accessibilityRole="button" onPress={() => onPress()} style={[styles.row, style]}>
      {content}
      <ChevronRightIcon fill={fontColor} />
    </Touchable>
  );
}

export const MenuHeaderContent = ({ heading, detail }: { heading?: string; detail?: string }) => (
  <View style={styles.content}>
    <Heading>{heading}</Heading>
    <SubHeading>{detail}</SubHeading>
  </View>
);

const styles = StyleSheet.create({
  block: { paddingVertical: spacing.screenPadding, borderBottomWidth: 2 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: spacing.screenPadding,
  },
  icon: { width: 26, alignItems: 'center' },
  content: { flex: 1, marginLeft: 12 },
});
