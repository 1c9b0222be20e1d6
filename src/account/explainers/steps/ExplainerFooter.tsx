import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import type { PagerFooterProps } from '@/ui/pager/pagerTypes';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Label } from '@/ui/typography';

type ExplainerFooterProps = PagerFooterProps & {
  /** Stands before the counter. */
  prefix?: string;
  lastLabel: string;
  style: StyleProp<ViewStyle>;
};

export function ExplainerFooter(props: ExplainerFooterProps) {
  const { currentIndex, numOfPages, goToNext, prefix = '', lastLabel, style } = props;
  return (
    <View style={[styles.row, style]}>
      <Label opacity={0.7}>{`${prefix}${currentIndex + 1}/${numOfPages}`}</Label>
      <Button
        rounded
        label={currentIndex === numOfPages - 1 ? lastLabel : 'Next'}
        onPress={() => goToNext()}
        style={styles.button}
        textStyle={styles.label}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 8,
    paddingHorizontal: 24,
  },
  button: { width: 120, height: 55 },
  label: { fontSize: ResponsiveSize(16), lineHeight: ResponsiveSize(20) },
});
