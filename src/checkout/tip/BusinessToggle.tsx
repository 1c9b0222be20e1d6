import type { ComponentType } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { type CSSTransitionProperties } from 'react-native-reanimated';
import { useTracking } from '@/core/events/tracking';
import { defaultMMKVInstance } from '@/core/keyValueStores';
import { useAlert } from '@/ui/alert/useAlert';
import { AvatarIcon, BriefCaseIcon, type IconProps } from '@/ui/icons';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { InfoText, Label } from '@/ui/typography';

type BusinessToggleProps = {
  /** True is "Business". */
  value: boolean;
  onChange: (isBusiness: boolean) => void;
  /** Explains "Business" at its first use. */
  benefit: string;
  testID?: string;
};

const EXPLAINED_KEY = 'HAS_USED_BUSINESS_TOGGLE';

/** Whether the member pays for themselves, or will claim the bill as an expense. */
export function BusinessToggle({ value, onChange, benefit, testID }: BusinessToggleProps) {
  const { type, tileAccent, borderColor, borderBlue, midnightLighter } = useTheme();
  const { log } = useTracking();
  const { alert } = useAlert();
  const isLight = type === 'light';

  function choose(isBusiness: boolean) {
    log('click_personal_business_toggle', { mode: isBusiness ? 'Business' : 'Personal' });
    if (isBusiness && !defaultMMKVInstance.getBoolean(EXPLAINED_KEY)) {
      defaultMMKVInstance.set(EXPLAINED_KEY, true);
      alert('Charges full bill to card', benefit, {
        icon: <ExpenseMark />,
        showCross: true,
        actions: [{ text: 'Got it!', style: 'normal' }],
      });
    }
    onChange(isBusiness);
  }

  return (
    <View
      testID={testID}
      role="radiogroup"
      aria-label="Pay as"
      style={[
        styles.track,
        { backgroundColor: tileAccent, borderColor, borderWidth: isLight ? 1 : 0 },
      ]}
    >
      <Animated.View style={[styles.slider, { left: value ? '50%' : '0%' }, sliding]}>
        <View
          style={[styles.highlight, { backgroundColor: isLight ? borderBlue : midnightLighter }]}
        />
      </Animated.View>
      <Half label="Personal" icon={AvatarIcon} isChosen={!value} onPress={() => choose(false)} />
      <Half label="Business" icon={BriefCaseIcon} isChosen={value} onPress={() => choose(true)} />
    </View>
  );
}

type HalfProps = {
  label: string;
  icon: ComponentType<IconProps>;
  isChosen: boolean;
  onPress: () => void;
};

function Half({ label, icon: Icon, isChosen, onPress }: HalfProps) {
  const { white, subtleGrey } = useTheme();
  return (
    <Pressable role="radio" aria-checked={isChosen} onPress={onPress} style={styles.half}>
      <Icon fill={isChosen ? white : subtleGrey} />
      <Label color={isChosen ? 'white' : 'fontColor'} style={styles.label}>
        {label}
      </Label>
    </Pressable>
  );
}

function ExpenseMark() {
  const { green } = useTheme();
  return (
    <View style={styles.mark}>
      <BriefCaseIcon width={44} height={42} fill={green} />
      <InfoText color="green" style={styles.caption}>
        BUSINESS EXPENSE
      </InfoText>
    </View>
  );
}

const sliding = {
  transitionProperty: 'left',
  transitionDuration: '150ms',
  transitionTimingFunction: 'linear',
} satisfies CSSTransitionProperties;

const styles = StyleSheet.create({
  track: { flexDirection: 'row', height: 48, borderRadius: 12 },
  slider: { position: 'absolute', top: 0, bottom: 0, width: '50%', padding: 4 },
  highlight: { flex: 1, borderRadius: 10 },
  half: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 12,
  },
  label: { fontFamily: fonts.semibold, fontSize: 16 },
  mark: { alignItems: 'center', gap: spacing.small },
  caption: { fontFamily: fonts.semibold },
});
