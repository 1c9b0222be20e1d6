import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Concealable } from '@/ui/Concealable';
import { Toggle } from '@/ui/fields/Toggle';
import { CheckedCircleIcon, EmptyCircleIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { fonts, useTheme } from '@/ui/theme';
import { InfoText, Label } from '@/ui/typography';

type PaymentOptionTileProps = {
  text?: string;
  type?: 'radio' | 'toggle';
  subText?: ReactNode;
  /** At the end of the second line. */
  metaText?: string;
  /** What the option takes off the bill, such as "$10.00". */
  offerAmount?: string;
  isSelected?: boolean;
  /** Only the look: a press still goes through, so that the page can tell why. */
  disabled?: boolean;
  onPress?: (nextSelected: boolean) => void;
};

const toggleRole = Platform.OS === 'web' ? 'switch' : 'togglebutton';

/** One way to pay a part of the bill: the balance, a reward, or none. */
export function PaymentOptionTile({
  text,
  type = 'radio',
  subText,
  metaText,
  offerAmount,
  isSelected = false,
  disabled = false,
  onPress,
}: PaymentOptionTileProps) {
  const theme = useTheme();
  const isLight = theme.type === 'light';
  const [border, usualFill, disabledFill] = isLight
    ? [theme.lightGrey, theme.tileColor, '#F7F7F7']
    : [theme.tileAction, theme.tileAction, '#28212D'];
  const Circle = isSelected ? CheckedCircleIcon : EmptyCircleIcon;

  return (
    <Touchable
      testID="PaymentOptionTile"
      accessibilityRole={type === 'radio' ? 'radio' : toggleRole}
      accessibilityState={{ selected: isSelected }}
      aria-checked={isSelected}
      activeOpacity={disabled ? 1 : 0.7}
      onPress={() => onPress?.(!isSelected)}
      style={[
        styles.tile,
        {
          borderColor: isSelected ? theme.borderBlue : border,
          backgroundColor: disabled ? disabledFill : usualFill,
        },
      ]}
    >
      <Concealable hidden style={styles.indicator}>
        {type === 'radio' ? (
          <Circle disabled={disabled} fill={isSelected ? theme.borderBlue : undefined} />
        ) : (
          <Toggle
            testID="PaymentOptionTileToggle"
            value={isSelected}
            onChange={onPress}
            width={30}
            height={20}
            inactiveBackgroundColor={isLight ? 'transparent' : undefined}
          />
        )}
      </Concealable>
      <View style={styles.lines}>
        <View style={styles.line}>
          <Label
            numberOfLines={1}
            color={disabled ? 'subFontColor' : 'fontColor'}
            style={styles.title}
          >
            {text}
          </Label>
          {offerAmount ? (
            <Label color={disabled ? 'subFontColor' : 'green'} style={styles.amount}>
              -{offerAmount}
            </Label>
          ) : null}
        </View>
        {subText || metaText ? (
          <View style={styles.line}>
            <View style={styles.fill}>
              {typeof subText === 'string' ? (
                <InfoText color="subFontColor">{subText}</InfoText>
              ) : (
                subText
              )}
            </View>
            {metaText ? <InfoText>{metaText}</InfoText> : null}
          </View>
        ) : null}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 58,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderWidth: 2,
    borderRadius: 12,
  },
  indicator: { width: 30, alignItems: 'center', pointerEvents: 'none' },
  lines: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', gap: 8 },
  fill: { flex: 1 },
  title: { flex: 1, minWidth: 0, fontFamily: fonts.semibold },
  amount: { fontFamily: fonts.semibold },
});
