import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/colors';
import { icon } from '@/ui/icons/drawing';
import { useTheme } from '@/ui/theme';
import { getStarFillingPercentages } from './starFilling';

export function Rating({ rating }: { rating: number }) {
  const defaultFill = useTheme().type === 'dark' ? colors.mediumGrey : colors.lightGrey;
  return (
    <View role="img" aria-label={`${rating.toFixed(1)} of 5 stars`} style={styles.stars}>
      {getStarFillingPercentages(rating).map((fillPercentage, index) => (
        <RatingIcon
          // biome-ignore lint/suspicious/noArrayIndexKey: the stars never change their order.
          key={index}
          fillPercentage={fillPercentage}
          fillColor={colors.yellow}
          defaultFill={defaultFill}
        />
      ))}
    </View>
  );
}

const SIDE = 13;

const Star = icon({
  size: [SIDE, SIDE],
  grid: [14, 14],
  soft: 1.2,
  solid: 'M7 1.2l1.8 3.7 4.1.6-3 2.9.7 4.1L7 10.6l-3.6 1.9.7-4.1-3-2.9 4.1-.6z',
});

type RatingIconProps = { fillPercentage: number; fillColor: string; defaultFill: string };

const RatingIcon = ({ fillPercentage, fillColor, defaultFill }: RatingIconProps) => (
  <View>
    <Star fill={defaultFill} />
    <View style={[styles.filled, { width: `${fillPercentage}%` }]}>
      <Star fill={fillColor} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  stars: { flexDirection: 'row', gap: 1 },
  filled: { position: 'absolute', height: SIDE, overflow: 'hidden' },
});
