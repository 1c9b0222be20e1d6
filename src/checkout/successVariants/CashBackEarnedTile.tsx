import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { colors, hexWithOpacity } from '@/core/colors';
import type { Money } from '@/core/money';
import { IconButton } from '@/ui/buttons/IconButton';
import { CashBackBadge, OutlineInfoIcon } from '@/ui/icons';
import { useModal } from '@/ui/modals/useModal';
import { fonts, useTheme } from '@/ui/theme';
import { Heading } from '@/ui/typography';
import { useShimmer } from './useShimmer';

const gold = (opacity: number) => hexWithOpacity(colors.yellow, opacity);

type CashBackEarnedTileProps = { creditBackEarned: Money; shimmerDelay?: number };

export function CashBackEarnedTile({
  creditBackEarned,
  shimmerDelay = 3200,
}: CashBackEarnedTileProps) {
  const { type, tileAccent } = useTheme();
  const { openModal } = useModal();
  const { shimmerStyle, tileDims, setTileDims, SHIMMER_WIDTH } = useShimmer(shimmerDelay);
  const isLight = type === 'light';

  return (
    <View
      onLayout={({ nativeEvent }) => setTileDims(nativeEvent.layout)}
      style={[styles.tile, { backgroundColor: isLight ? tileAccent : colors.mediumDarkGrey }]}
    >
      {tileDims.width > 0 && (
        <View style={styles.shimmer}>
          <Animated.View style={[{ width: SHIMMER_WIDTH, height: tileDims.height }, shimmerStyle]}>
            <LinearGradient
              colors={[gold(0), gold(0.15), gold(0)]}
              start={{ x: 0, y: 0 }}
              end={{ x: 1, y: 0 }}
              style={StyleSheet.absoluteFill}
            />
          </Animated.View>
        </View>
      )}
      <View style={styles.badge}>
        <CashBackBadge width={37} height={46} />
      </View>
      <View accessible style={styles.texts}>
        <Heading center>
          You earned <Heading color="yellow">{creditBackEarned.format()}</Heading>
        </Heading>
        <Heading center style={styles.subtitle}>
          Savora Cash Back
        </Heading>
      </View>
      <View style={styles.info}>
        <IconButton
          size={20}
          accessibilityLabel="What is Savora Cash Back?"
          onPress={() => openModal('CashBackInfo')}
        >
          <OutlineInfoIcon width={20} height={20} fill={isLight ? '#CCCCCC' : '#999999'} />
        </IconButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    paddingVertical: 20,
    borderWidth: 2,
    borderColor: colors.yellow,
    borderRadius: 16,
  },
  shimmer: { ...StyleSheet.absoluteFill, borderRadius: 14, overflow: 'hidden' },
  badge: { position: 'absolute', top: -12, left: 16 },
  texts: { gap: 4 },
  subtitle: { fontFamily: fonts.medium },
  info: { position: 'absolute', top: 0, right: 16, bottom: 0, justifyContent: 'center' },
});
