import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { hexWithOpacity } from '@/core/colors';
import { CrossIcon } from '@/ui/icons/marks';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { CardTitle, InfoText } from '@/ui/typography';

type SearchResultsHeaderProps = {
  tagLine?: string;
  /** The title. */
  searchQuery?: string;
  description?: string;
  editLabel?: string;
  onEdit?: () => void;
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Says what a list of results is, and closes it. */
export function SearchResultsHeader(props: SearchResultsHeaderProps) {
  const { tagLine = 'SEARCH RESULTS', searchQuery, description, editLabel } = props;
  const { borderColor, fontColor } = useTheme();
  return (
    <View style={[styles.header, { borderColor }, props.style]}>
      <View style={styles.texts}>
        <InfoText color="accentColor" style={styles.tagLine}>
          {tagLine}
        </InfoText>
        {!!searchQuery && <CardTitle accessibilityRole="header">{searchQuery}</CardTitle>}
        <View style={styles.details}>
          <InfoText color="secondaryTextColor">{description}</InfoText>
          {!!editLabel && (
            <Touchable accessibilityRole="button" hitSlop={8} onPress={props.onEdit}>
              <InfoText color="borderBlue">{editLabel}</InfoText>
            </Touchable>
          )}
        </View>
      </View>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="Close"
        hitSlop={8}
        onPress={props.onClose}
        style={[styles.close, { backgroundColor: hexWithOpacity(fontColor, 0.2) }]}
      >
        <CrossIcon width={12} height={12} fill={hexWithOpacity(fontColor, 0.8)} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    padding: spacing.screenPadding,
    borderTopWidth: 1,
    borderBottomWidth: 4,
  },
  texts: { flexShrink: 1, gap: 6 },
  tagLine: { fontFamily: fonts.bold },
  details: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  close: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
