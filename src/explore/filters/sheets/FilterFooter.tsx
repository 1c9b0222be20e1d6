/*
 * Draws the bar with "Clear" and "See Results" at the bottom of a filter sheet. Each button logs
 * its press and then calls the handler it was given; what clearing or applying means is up to the
 * sheet.
 */
import { StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { Button } from '@/ui/buttons/Button';
import { spacing, useTheme } from '@/ui/theme';

/**
 * FilterSheet pads its content by this plus 10, so the last option can be scrolled clear of the
 * bar. The bottom inset is padding within this height, not added to it.
 */
export const FOOTER_HEIGHT = 110;

export type FilterFooterProps = {
  /** Without it there is no "Clear". */
  onClear?: () => void;
  onApply?: () => void;
  /**
   * Only dims and disables "See Results"; "Clear" stays usable.
   */
  canApply?: boolean;
  /** A choice applies itself: there is no "See Results". */
  singleSelect?: boolean;
};

/** The buttons at the foot of a filter sheet. They lie over the end of its content. */
export function FilterFooter({
  onClear,
  onApply,
  canApply = true,
  singleSelect = false,
}: FilterFooterProps) {
  // The two buttons take 35% and 60%, which leaves 5% between them. A button on its own fills the
  // bar.
  const { tileColor, tileAction, borderColor, fontColor, insets } = useTheme();
  const { log } = useTracking();

  return (
    <View
      style={[
        styles.bar,
        { backgroundColor: tileColor, borderColor, paddingBottom: insets.bottom },
      ]}
    >
      {onClear && (
        <Button
          rounded
          label="Clear"
          color={tileAction}
          textStyle={{ color: fontColor }}
          style={[styles.clear, { borderColor, width: singleSelect ? '100%' : '35%' }]}
          onPress={() => {
            log('click_reset_sub_filters');
            onClear();
          }}
        />
      )}
      {!singleSelect && (
        <Button
          rounded
          label="See Results"
          disabled={!canApply}
          disabledOpacity={0.5}
          style={{ width: onClear ? '60%' : '100%' }}
          onPress={() => {
            log('click_show_results');
            // Without onApply a press is still logged but does nothing more.
            onApply?.();
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: FOOTER_HEIGHT,
    paddingHorizontal: spacing.screenPadding,
    borderTopWidth: 1,
  },
  clear: { minWidth: 0, paddingVertical: 15, borderWidth: 1 },
});
