import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TouchableOpacityProps,
  View,
  type ViewStyle,
} from 'react-native';
import { colors } from '@/core/colors';
import { Touchable } from '@/ui/Touchable';
import { fonts, useTheme } from '@/ui/theme';
import { InfoText, Label } from '@/ui/typography';

const INNER_MARGIN = 20;

type ActionListProps = { children?: ReactNode; style?: StyleProp<ViewStyle> };

/** Rows in one frame, with a rule between them. Without rows there is no frame. */
export function ActionList({ children, style }: ActionListProps) {
  const isLight = useTheme().type === 'light';
  const rows = Children.toArray(children).filter(isValidElement);
  if (rows.length === 0) return null;

  const rule = { backgroundColor: isLight ? '#e8e8e8' : '#4A3B5154' };
  return (
    <View testID="action-list" style={[styles.list, isLight ? styles.light : styles.dark, style]}>
      {rows.map((row, index) => (
        <Fragment key={row.key}>
          {index > 0 && <View testID="separator" style={[styles.rule, rule]} />}
          {row}
        </Fragment>
      ))}
    </View>
  );
}

type ActionListItemProps = TouchableOpacityProps & {
  leftIcon?: ReactNode;
  title: string;
  subTitle?: string;
  rightContent?: ReactNode;
};

export function ActionListItem(props: ActionListItemProps) {
  const { leftIcon, title, subTitle, rightContent, ...row } = props;
  return (
    <Touchable
      accessibilityRole={row.onPress ? 'button' : undefined}
      activeOpacity={0.7}
      disabled={!row.onPress}
      {...row}
      style={[styles.row, { paddingVertical: subTitle ? 15 : 20 }]}
    >
      {leftIcon && <View style={styles.icon}>{leftIcon}</View>}
      <View style={styles.texts}>
        <Label style={styles.title}>{title}</Label>
        {subTitle ? (
          <InfoText color="#909090" style={styles.subTitle}>
            {subTitle}
          </InfoText>
        ) : null}
      </View>
      {rightContent}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: INNER_MARGIN, borderRadius: 18 },
  light: { borderWidth: 1, borderColor: '#e7e7e7' },
  dark: { backgroundColor: colors.midnightDark },
  rule: { height: 1, marginHorizontal: -INNER_MARGIN },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  icon: { width: 24, alignItems: 'center' },
  texts: { flex: 1, gap: 4 },
  title: { fontFamily: fonts.bold, lineHeight: 20 },
  subTitle: { lineHeight: 18 },
});
