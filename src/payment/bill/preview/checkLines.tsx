// biome-ignore-all lint/suspicious/noArrayIndexKey: a bill may hold the same line twice.
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { hexWithOpacity } from '@/core/colors';
import { formatCurrency } from '@/core/money';
import type { LineItem } from '@/store/records/ticket';
import { ChevronRightIcon } from '@/ui/icons';
import { useTheme } from '@/ui/theme';
import { Bold, Heading, InfoText, Label } from '@/ui/typography';
import { calculateTotalLinePrice } from './billRows';

const GAP = 10;
const SMALL_BADGE = 25;
const LARGE_BADGE = 33;
const FIRST_LINES = 3;

type LineProps = { line: LineItem; quantityStyle?: StyleProp<ViewStyle> };

export const CheckLine = ({
  line,
  showIcon,
  quantityStyle,
}: LineProps & { showIcon?: boolean }) => (
  <View style={styles.row}>
    <Quantity quantity={line.quantity} size={SMALL_BADGE} style={quantityStyle} />
    <Label numberOfLines={1} style={styles.name}>
      {line.name}
    </Label>
    {showIcon && <Chevron />}
  </View>
);

/** The first lines of a bill, and how many follow. */
export function CheckLines({ lineItems }: { lineItems: LineItem[] }) {
  if (lineItems.length === 0) return null;
  const further = lineItems.length - FIRST_LINES;
  return (
    <View style={styles.lines}>
      {lineItems.slice(0, FIRST_LINES).map((line, index) => (
        <CheckLine key={index} line={line} showIcon={index === lineItems.length - 1} />
      ))}
      {further > 0 && (
        <View style={styles.row}>
          <InfoText color="secondaryTextColor" style={styles.name}>{`+${further} More`}</InfoText>
          <Chevron />
        </View>
      )}
    </View>
  );
}

export function CheckLineWithModifiers({ line, quantityStyle }: LineProps) {
  const total = calculateTotalLinePrice(line);
  return (
    <View>
      <View style={styles.fullLine}>
        <Quantity quantity={line.quantity} size={LARGE_BADGE} style={quantityStyle} />
        <View style={[styles.row, styles.nameAndTotal]}>
          <Heading style={styles.name}>{line.name}</Heading>
          <Label color={total.value < 0 ? 'green' : 'fontColor'}>{formatCurrency(total)}</Label>
        </View>
      </View>
      {line.modifiers.length > 0 && (
        <View style={styles.modifiers}>
          {line.modifiers.map((modifier, index) => (
            <CheckLineModifier key={index} modifier={modifier} />
          ))}
        </View>
      )}
    </View>
  );
}

export const CheckLineModifier = ({ modifier }: { modifier: LineItem }) => (
  <>
    <InfoText color="secondaryTextColor">
      {`${modifier.name} (+${formatCurrency(modifier.price)}) `}
    </InfoText>
    {modifier.modifiers.map((nested, index) => (
      <CheckLineModifier key={index} modifier={nested} />
    ))}
  </>
);

type QuantityProps = { quantity: number; size: number; style?: StyleProp<ViewStyle> };

function Quantity({ quantity, size, style }: QuantityProps) {
  const { fontColor } = useTheme();
  const own = { minWidth: size, height: size, backgroundColor: hexWithOpacity(fontColor, 0.08) };
  return (
    <View style={[styles.badge, own, style]}>
      <Bold style={{ fontSize: size / 2 }}>{quantity}</Bold>
    </View>
  );
}

function Chevron() {
  const { secondaryTextColor } = useTheme();
  return <ChevronRightIcon fill={secondaryTextColor} />;
}

const styles = StyleSheet.create({
  lines: { gap: GAP },
  row: { flexDirection: 'row', alignItems: 'center', gap: GAP },
  fullLine: { flexDirection: 'row', gap: GAP },
  nameAndTotal: { flex: 1, minHeight: LARGE_BADGE },
  name: { flex: 1 },
  modifiers: { marginLeft: LARGE_BADGE + GAP, gap: 6 },
  badge: { alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
});
