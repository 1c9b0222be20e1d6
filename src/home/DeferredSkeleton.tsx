import { StyleSheet } from 'react-native';
import { type Bone, Skeleton } from '@/ui/feedback/Skeleton';
import { useTheme } from '@/ui/theme';
import { CARD_HEIGHT, CARD_RADIUS, CARD_WIDTH } from './rails/card/cardSize';

const card = (width: number): Bone => ({ width, height: CARD_HEIGHT, borderRadius: CARD_RADIUS });

const layout: Bone[] = [
  { width: 120, height: 20, marginLeft: 16, marginBottom: 12 },
  {
    flexDirection: 'row',
    gap: 16,
    marginLeft: 16,
    children: [card(CARD_WIDTH), card(0.3 * CARD_WIDTH)],
  },
];

/** Stands where a rail is about to show. */
export function DeferredSkeleton() {
  const { type, borderColor } = useTheme();
  // The usual grey is made for white tiles, and can't be seen on the light screen itself.
  const boneColor = type === 'light' ? borderColor : undefined;
  return <Skeleton layout={layout} boneColor={boneColor} containerStyle={styles.skeleton} />;
}

const styles = StyleSheet.create({
  skeleton: { marginTop: 24, paddingTop: 8, overflow: 'hidden' },
});
