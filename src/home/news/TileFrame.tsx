/*
 * Draws the rounded ground that news tiles share, with the height of the variant and the colours
 * of the theme. The content is clipped to the frame, and the border is a separate view drawn after
 * it, which lets presses through.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTheme } from '@/ui/theme';
import { getStackTileHeight, type NewsFeedVariant, STACK_TILE_WIDTH } from './stackLayout';

type TileFrameProps = ViewProps & { variant: NewsFeedVariant; hideBorder?: boolean };

/** The ground of a news tile. Its border lies over the content, which fills the whole tile. */
export function TileFrame({ variant, hideBorder, style, children, ...view }: TileFrameProps) {
  const { type, tileColor, borderColor } = useTheme();
  const border =
    variant === 'newExplore'
      ? {
          borderWidth: 1,
          borderColor: type === 'light' ? borderColor : 'rgba(255, 255, 255, 0.05)',
        }
      : { borderWidth: 2, borderColor: type === 'light' ? '#F1F1F1' : '#3B2F3F' };
  // The caller's style is applied after this, so it can replace height and colour. The border view
  // does not receive that style and keeps the variant's radius.
  const ground = { height: getStackTileHeight(variant), backgroundColor: tileColor };
  return (
    <View {...view} style={[styles.frame, styles[variant], ground, style]}>
      {children}
      {!hideBorder && <View style={[styles.border, styles[variant], border]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: STACK_TILE_WIDTH,
    overflow: 'hidden',
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.05)',
  },
  border: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  default: { borderRadius: 13 },
  newExplore: { borderRadius: 12 },
});
