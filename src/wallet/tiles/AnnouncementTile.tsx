import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ImageSource } from '@/core/images';
import { Image } from '@/ui/Image';
import { TrumpetIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { SCREEN_WIDTH, spacing } from '@/ui/theme';
import { InfoText, SectionTitle } from '@/ui/typography';

type AnnouncementContainerProps = ComponentProps<typeof Touchable> & {
  /** Without it there is room for the edge of a next tile. */
  expand?: boolean;
};

export const AnnouncementContainer = ({ expand, style, ...tile }: AnnouncementContainerProps) => (
  <Touchable
    accessibilityRole="button"
    {...tile}
    style={[styles.tile, { width: expand ? FULL_WIDTH : FULL_WIDTH - 30 }, style]}
  />
);

type AnnouncementTileProps = AnnouncementContainerProps & {
  image: ImageSource;
  title: string;
  description: string;
  announcementLabel?: string;
};

export const AnnouncementTile = ({
  image,
  title,
  description,
  announcementLabel = 'Announcement',
  ...container
}: AnnouncementTileProps) => (
  <AnnouncementContainer {...container}>
    <Image source={image} style={StyleSheet.absoluteFill} />
    <View style={styles.veil} />
    <View style={styles.chip}>
      <TrumpetIcon />
      <InfoText color="white">{announcementLabel}</InfoText>
    </View>
    <SectionTitle color="white" style={styles.title}>
      {title}
    </SectionTitle>
    <InfoText color="white" numberOfLines={3} style={styles.description}>
      {description}
    </InfoText>
  </AnnouncementContainer>
);

const FULL_WIDTH = SCREEN_WIDTH - 2 * spacing.screenPadding;

const styles = StyleSheet.create({
  tile: {
    minHeight: 180,
    padding: spacing.screenPadding,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.08)',
    borderRadius: 16,
    overflow: 'hidden',
    // The white texts can be read before the picture has come.
    backgroundColor: '#2C2C2C',
  },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.2)' },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    marginBottom: 'auto',
    paddingVertical: 7,
    paddingHorizontal: 10,
    borderRadius: 8,
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  title: { marginTop: spacing.small, lineHeight: 24 },
  description: { marginTop: 6, lineHeight: 18 },
});
