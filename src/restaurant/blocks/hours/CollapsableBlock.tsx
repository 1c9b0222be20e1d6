import { type ReactNode, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import type { DayStatus } from '@/domain/hours/openingHours';
import { Concealable } from '@/ui/Concealable';
import { ChevronRightIcon } from '@/ui/icons/arrows';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { InfoText } from '@/ui/typography';
import { Inset } from '../Section';
import { HeaderStatus } from './HeaderStatus';
import { PartyHorn } from './PartyHorn';

type CollapsableProps = {
  /** In place of the status. */
  title?: ReactNode;
  status?: DayStatus;
  /** Whether it is open at first. */
  initialState?: boolean;
  isSpecialDay?: boolean;
  isConfirmedSpecialDay?: boolean;
  onToggle?: (isOpen: boolean) => void;
  children?: ReactNode;
};

/** The card that the opening hours stand on. */
export function OpeningHoursCollapsableBlock(props: CollapsableProps) {
  const { title, status, initialState = false, children } = props;
  const { tileColor, borderColor } = useTheme();
  const [isOpen, setOpen] = useState(initialState);

  function toggle() {
    setOpen(!isOpen);
    props.onToggle?.(!isOpen);
  }

  return (
    <Inset style={[styles.card, { backgroundColor: tileColor, borderColor }]}>
      <Header
        open={isOpen}
        title={title ?? (status && <HeaderStatus status={status} />)}
        onPress={toggle}
      />
      {props.isSpecialDay && <HolidayBanner isConfirmed={props.isConfirmedSpecialDay} />}
      {children && <Body isOpen={isOpen}>{children}</Body>}
    </Inset>
  );
}

type HeaderProps = { open: boolean; title: ReactNode; onPress: () => void };

function Header({ open, title, onPress }: HeaderProps) {
  const { fontColor } = useTheme();
  const turn = useAnimatedStyle(() => ({
    transform: [{ rotate: withTiming(open ? '-90deg' : '90deg') }],
  }));
  return (
    <Touchable
      accessibilityRole="button"
      aria-expanded={open}
      onPress={onPress}
      style={styles.header}
    >
      <View style={styles.title}>{title}</View>
      <Animated.View style={turn}>
        <ChevronRightIcon width={8} fill={fontColor} />
      </Animated.View>
    </Touchable>
  );
}

function HolidayBanner({ isConfirmed }: { isConfirmed?: boolean }) {
  const { accentColor } = useTheme();
  return (
    <View style={[styles.holiday, { backgroundColor: accentColor }]}>
      <PartyHorn />
      <InfoText color="black" style={styles.title}>
        {isConfirmed ? 'Holiday hours confirmed' : 'Holiday may affect hours, call to verify'}
      </InfoText>
    </View>
  );
}

// Android lays out the whole page anew for each frame of a growing view.
const unfolding = { duration: Platform.OS === 'android' ? 0 : 300 };

function Body({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  const { borderColor } = useTheme();
  const [height, setHeight] = useState(0);
  const reveal = useAnimatedStyle(() => ({
    height: withTiming(isOpen ? height : 0, unfolding),
    opacity: withTiming(isOpen ? 1 : 0),
  }));
  return (
    <Animated.View style={[styles.window, reveal]}>
      <Concealable
        hidden={!isOpen}
        // A hidden screen measures nothing.
        onLayout={({ nativeEvent: { layout } }) => layout.height > 0 && setHeight(layout.height)}
        style={[styles.content, { borderColor }]}
      >
        {children}
      </Concealable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 12, overflow: 'hidden' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 58,
    paddingHorizontal: spacing.screenPadding,
    borderRadius: 11,
    outlineOffset: -2,
  },
  title: { flex: 1 },
  holiday: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 10,
    paddingHorizontal: spacing.screenPadding,
  },
  window: { overflow: 'hidden' },
  content: {
    position: 'absolute',
    left: 0,
    right: 0,
    padding: spacing.screenPadding,
    borderTopWidth: 1,
  },
});
