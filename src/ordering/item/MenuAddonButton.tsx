import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/ui/buttons/IconButton';
import { MinusIcon, PlusIcon } from '@/ui/icons';
import { fonts, useTheme } from '@/ui/theme';
import { InfoText } from '@/ui/typography';

type MenuAddonButtonProps = {
  /** Of what is counted. */
  name: string;
  value: number;
  /** Proposes a count. The limits are the owner's. */
  onChangeValue: (count: number) => void;
};

export function MenuAddonButton({ name, value, onChangeValue }: MenuAddonButtonProps) {
  const { midnightLighter, borderBlue, white } = useTheme();
  const sign = { width: DISC, height: DISC, backgroundColor: midnightLighter, fill: white };
  return (
    <View
      role="spinbutton"
      aria-label={name}
      aria-valuenow={value}
      aria-valuemin={0}
      aria-valuemax={100}
      style={styles.stepper}
    >
      {value > 0 && (
        <>
          <IconButton
            accessibilityLabel="Decrease by 1"
            size={DISC}
            onPress={() => onChangeValue(value - 1)}
          >
            <MinusIcon {...sign} />
          </IconButton>
          <View style={[styles.badge, { backgroundColor: borderBlue }]}>
            <InfoText color={white} style={styles.count}>
              {value}
            </InfoText>
          </View>
        </>
      )}
      <IconButton
        accessibilityLabel="Increase by 1"
        size={DISC}
        onPress={() => onChangeValue(value + 1)}
      >
        <PlusIcon {...sign} />
      </IconButton>
    </View>
  );
}

const DISC = 28;

const styles = StyleSheet.create({
  stepper: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: DISC,
    height: DISC,
    borderRadius: DISC / 2,
  },
  count: { fontFamily: fonts.bold },
});
