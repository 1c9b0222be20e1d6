import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/colors';
import type { PickedPhoto } from '@/platform/camera/photoPicker.types';
import { Image } from '@/ui/Image';
import { CrossIcon } from '@/ui/icons/marks';
import { AddPhotoIcon, TicketIcon } from '@/ui/icons/things';
import { Touchable } from '@/ui/Touchable';
import { fonts, useTheme } from '@/ui/theme';
import { Heading, Label } from '@/ui/typography';

type IssueReportPhotoProps = {
  image?: PickedPhoto;
  imageReason?: 'receipt';
  /** Only the heading tells of it. */
  required?: boolean;
  onPress: () => void;
  onRemove: () => void;
};

export function IssueReportPhoto(props: IssueReportPhotoProps) {
  const { image, imageReason, required = false, onPress, onRemove } = props;
  const { borderColor, textFieldBackgroundColor, secondaryTextColor } = useTheme();
  return (
    <View style={styles.block}>
      <Heading>{`Additional Details ${required ? '' : '(Optional)'}`}</Heading>
      <View style={[styles.box, { borderColor, backgroundColor: textFieldBackgroundColor }]}>
        {image ? (
          <Attached image={image} onRemove={onRemove} />
        ) : (
          <View style={styles.empty}>
            <TicketIcon width={70} height={70} fill={secondaryTextColor} />
          </View>
        )}
        <Touchable accessibilityRole="button" onPress={onPress} style={styles.bar}>
          <AddPhotoIcon width={20} height={20} fill={colors.white} />
          <Label color="white" style={styles.label}>
            {imageReason === 'receipt' ? 'Add image (receipt or other)' : 'Add image'}
          </Label>
        </Touchable>
      </View>
    </View>
  );
}

function Attached({ image, onRemove }: { image: PickedPhoto; onRemove: () => void }) {
  const { uri, width, height } = image;
  return (
    <View>
      <Image
        source={{ uri }}
        alt="Attached photo"
        cachePolicy="none"
        style={{ width: '100%', aspectRatio: width && height ? width / height : 0.5 }}
      />
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="Remove photo"
        hitSlop={10}
        onPress={onRemove}
        style={styles.remove}
      >
        <CrossIcon width={12} height={12} fill={colors.white} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12, marginTop: 10 },
  box: {
    justifyContent: 'space-between',
    minHeight: 180,
    borderWidth: 1,
    borderRadius: 12,
    overflow: 'hidden',
  },
  empty: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    height: 48,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
    // The box cuts off what stands out.
    outlineOffset: -4,
  },
  label: { fontFamily: fonts.bold },
  remove: {
    position: 'absolute',
    top: 10,
    right: 10,
    alignItems: 'center',
    justifyContent: 'center',
    width: 34,
    height: 34,
    borderRadius: 8,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
});
