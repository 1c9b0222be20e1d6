import { StyleSheet } from 'react-native';
import { Image, type ImageProps } from '@/ui/Image';
import { useNewsFeedVariant } from '../news/stackLayout';
import { TileFrame } from '../news/TileFrame';

type ImageTileProps = {
  source: ImageProps['source'];
  /** What the picture says, for a screen reader. */
  label: string;
};

/** A tile that is all picture. */
export function ImageNewsTile(picture: ImageTileProps) {
  if (useNewsFeedVariant() === 'newExplore') return <NewExploreImageNewsTile {...picture} />;
  return (
    <TileFrame variant="default">
      <Picture {...picture} inset={2} />
    </TileFrame>
  );
}

export const NewExploreImageNewsTile = (picture: ImageTileProps) => (
  <TileFrame variant="newExplore">
    <Picture {...picture} inset={1} />
  </TileFrame>
);

const Picture = ({ source, label, inset }: ImageTileProps & { inset: number }) => (
  <Image source={source} alt={label} style={[styles.picture, { margin: inset }]} />
);

const styles = StyleSheet.create({ picture: { flex: 1 } });
