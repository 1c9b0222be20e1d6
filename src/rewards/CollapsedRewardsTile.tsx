import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { ChevronRightIcon } from '@/ui/icons/arrows';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { RewardsStar } from '@/ui/tiles/RewardsStar';
import { Label } from '@/ui/typography';

type CollapsedRewardsTileProps = Omit<ComponentProps<typeof Touchable>, 'children'> & {
  label: string;
};

/** One line that stands for several offers or challenges. */
export function CollapsedRewardsTile({ label, style, ...press }: CollapsedRewardsTileProps) {
  const { borderColor, tileColor, fontColor } = useTheme();
  return (
    <Touchable
      accessibilityRole="button"
      {...press}
      style={[styles.tile, { borderColor, backgroundColor: tileColor }, style]}
    >
      <RewardsStar />
      <Label style={styles.label}>{label}</Label>
      <ChevronRightIcon fill={fontColor} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 58,
    marginHorizontal: spacing.screenPadding,
    paddingHorizontal: spacing.screenPadding,
    borderWidth: 1,
    borderRadius: 12,
  },
  label: { flex: 1, fontFamily: fonts.bold },
});
