import { StyleSheet, View } from 'react-native';
import type { EntityTag } from '@/domain/entities';
import { Image } from '@/ui/Image';
import { useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { InfoText } from '@/ui/typography';
import { shownTags } from './shownTags';

type TagsListProps = {
  tags: EntityTag[];
  limit?: number;
  /** Of the bullets, and of the tags that have no colour of their own. */
  defaultColor?: string;
};

/** The featured tags in one line, as many as fit whole. */
export function TagsList({ tags, limit, defaultColor }: TagsListProps) {
  const { secondaryTextColor } = useTheme();
  const plain = defaultColor ?? secondaryTextColor;
  const shown = shownTags(tags, limit);
  const [first] = shown;
  if (!first) return null;
  return (
    <View style={styles.list}>
      {first.category === 'Awards' && first.icon && (
        <Image
          source={first.icon}
          contentFit="contain"
          contentPosition="left"
          style={styles.award}
        />
      )}
      <View style={styles.names}>
        {shown.map(({ id, name, color }, index) => (
          // The bullet goes with its name, so that none is left at the end of the line.
          <InfoText key={id} numberOfLines={1} color={color || plain} style={styles.name}>
            {index > 0 && <InfoText color={plain}>{'\u00A0• '}</InfoText>}
            {name}
          </InfoText>
        ))}
      </View>
    </View>
  );
}

const HEIGHT = ResponsiveSize(20);

const styles = StyleSheet.create({
  list: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  award: { width: 20, height: 18, marginRight: 2 },
  names: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    maxHeight: HEIGHT,
    overflow: 'hidden',
  },
  name: { height: ResponsiveSize(16), marginTop: 4 },
});
