import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { RemoteImage } from '@/core/images';
import { Image } from '@/ui/Image';
import { AddPhotoIcon, AvatarIcon } from '@/ui/icons/things';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { SubText } from '@/ui/typography';

type AvatarSquareProps = {
  avatar?: RemoteImage;
  /** Below the invitation. */
  stripColor: string;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
};

/** The member's picture, or an invitation to add one. */
export function AvatarSquare({ avatar, stripColor, onPress, style }: AvatarSquareProps) {
  const { type, darkGrey, white, fontColor } = useTheme();
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="Click to add profile image"
      onPress={onPress}
      style={[styles.square, style]}
    >
      {avatar ? (
        <Image source={avatar} contentFit="cover" style={StyleSheet.absoluteFill} />
      ) : (
        <>
          <View style={styles.person}>
            <AvatarIcon width={44} height={44} fill={type === 'light' ? darkGrey : white} />
          </View>
          <View style={[styles.strip, { backgroundColor: stripColor }]}>
            <AddPhotoIcon width={14} height={14} fill={fontColor} />
            <SubText>Add Image</SubText>
          </View>
        </>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  square: { aspectRatio: 1, borderRadius: 8, overflow: 'hidden' },
  person: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    height: 28,
  },
});
