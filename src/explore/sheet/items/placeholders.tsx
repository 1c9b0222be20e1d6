import { View } from 'react-native';
import { BrandButtonPlaceholder } from '@/locations/tiles/BrandButton';
import { type Bone, Skeleton } from '@/ui/feedback/Skeleton';
import { frames, useCardColors } from './itemFrames';

type PlaceholderProps = { animated?: boolean };

export const ExploreSheetListItemPlaceholder = ({ animated = true }: PlaceholderProps) => (
  <View testID="listItem" style={frames.row}>
    <BrandButtonPlaceholder animated={animated} />
  </View>
);

export function ExploreSheetGalleryItemPlaceholder({ animated = true }: PlaceholderProps) {
  const colors = useCardColors();
  return (
    <View testID="galleryItem" style={[frames.card, colors.card]}>
      <View style={[frames.picture, colors.picture]} />
      <Skeleton
        layout={bars}
        boneColor={colors.picture.backgroundColor}
        animationType={animated ? 'shimmer' : 'none'}
        containerStyle={frames.facts}
      />
    </View>
  );
}

const bars: Bone[] = [
  {
    flexDirection: 'row',
    gap: 16,
    children: [
      { flex: 1, height: 20 },
      { width: '30%', height: 20 },
    ],
  },
  { width: '50%', height: 18, marginTop: 10 },
];
