import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ChevronRightIcon } from '../icons/arrows';
import { Touchable } from '../Touchable';
import { spacing, useTheme } from '../theme';
import { type NotificationContent, NotificationInner } from './NotificationInner';

type ActionTileProps = NotificationContent & {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** One thing to do, as wide as its parent. */
export function ActionTile({ onPress, style, ...content }: ActionTileProps) {
  const { tileColor, borderColor, fontColor } = useTheme();
  return (
    <Touchable
      accessibilityRole="button"
      activeOpacity={0.9}
      onPress={onPress}
      style={[styles.tile, { backgroundColor: tileColor, borderColor }, style]}
    >
      <NotificationInner {...content} />
      {(content.type === 'link' || content.type === 'tile') && (
        <View style={styles.chevron}>
          <ChevronRightIcon height={13} fill={fontColor} />
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    marginHorizontal: 'auto',
    paddingTop: 19,
    paddingBottom: 18,
    paddingHorizontal: spacing.screenPadding,
    borderWidth: 1,
    borderRadius: 12,
  },
  chevron: { marginLeft: 12, marginBottom: 4 },
});
