import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { hexWithOpacity } from '@/core/colors';
import type { ImageSource } from '@/core/images';
import { Image } from '@/ui/Image';
import { CrossIcon } from '@/ui/icons/marks';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';

type SheetPictureProps = {
  source: ImageSource;
  /** Called by the cross in the picture's corner. */
  onClose: () => void;
  /** Lets the picture's foot fade into the sheet. */
  fades?: boolean;
};

/** The head of a sheet that has something to tell: a picture with the main edition's logo. */
export function SheetPicture({ source, onClose, fades }: SheetPictureProps) {
  const { backgroundColor } = useTheme();
  return (
    <View style={styles.area}>
      <Image source={source} contentFit="cover" style={StyleSheet.absoluteFill} />
      {fades && (
        <LinearGradient
          colors={[hexWithOpacity(backgroundColor, 0), backgroundColor]}
          style={styles.fade}
        />
      )}
      <Image
        source={require('@/assets/images/savora.png')}
        contentFit="contain"
        style={styles.logo}
      />
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="Close"
        hitSlop={16}
        onPress={onClose}
        style={styles.close}
      >
        <CrossIcon width={12} height={12} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { height: 230, overflow: 'hidden' },
  fade: { position: 'absolute', bottom: 0, width: '100%', height: 80 },
  logo: { position: 'absolute', top: 79, alignSelf: 'center', width: 180, height: 72 },
  close: {
    position: 'absolute',
    top: 12,
    right: 12,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
});
