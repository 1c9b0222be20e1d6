/*
 * Holds the entries in state and shows each as a row that opens and closes by itself. A press goes
 * from the row's `Touchable` through `onPress` to `toggle`, which flips `active` in the state and
 * then tells the caller. The new `active` returns to the row as a prop and drives the chevron, the
 * room for the answer and its fading.
 */
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, withDelay, withTiming } from 'react-native-reanimated';
import { Concealable } from '../Concealable';
import { ChevronRightIcon } from '../icons';
import { Touchable } from '../Touchable';
import { fonts, spacing, useTheme } from '../theme';
import { ResponsiveSize } from '../theme/responsive';
import { Heading, InfoText, Label, type TextProps } from '../typography';
import { Seperator } from './separators';

export type FaqEntry = {
  question: string;
  /** Paragraphs: plain texts, or texts with links in them. */
  answer: ReactNode[];
  /** The answer shows. */
  active?: boolean;
};

type RowOptions = {
  questionStyle?: StyleProp<TextStyle>;
  answerStyle?: StyleProp<TextStyle>;
  showSeparator?: boolean;
  seperatorStyle?: StyleProp<ViewStyle>;
};

type AccordionProps = RowOptions & {
  title?: string;
  /** Read once, when the list first shows. */
  data: FaqEntry[];
  /** Gets the entry as it was before the press. */
  onToogleQuestion?: (entry: FaqEntry, index: number) => void;
  /** For the first row, in place of `seperatorStyle`. */
  topSeperatorStyle?: StyleProp<ViewStyle>;
};

/** Questions that open to show their answers, each on its own. */
export function Accordion(props: AccordionProps) {
  const { title, data, onToogleQuestion, seperatorStyle, topSeperatorStyle, ...options } = props;
  // Later changes to `data` do not reach the rows; a caller who has other entries to show must
  // remount the list, for instance with a new `key`.
  const [entries, setEntries] = useState(data);

  function toggle(entry: FaqEntry, index: number) {
    // The updater works from the latest state, so quick presses do not undo one another. Only the
    // pressed entry is copied, and the caller's own objects stay as they were.
    setEntries((all) =>
      all.map((one, at) => (at === index ? { ...one, active: !one.active } : one)),
    );
    onToogleQuestion?.(entry, index);
  }

  return (
    <View style={styles.list}>
      {title ? (
        <>
          <Heading accessibilityRole="header" style={styles.title}>
            {title}
          </Heading>
          <Seperator />
        </>
      ) : null}
      {entries.map((entry, index) => (
        <AccordionRow
          // biome-ignore lint/suspicious/noArrayIndexKey: the rows never change their order.
          key={index}
          {...options}
          entry={entry}
          seperatorStyle={index === 0 ? (topSeperatorStyle ?? seperatorStyle) : seperatorStyle}
          onPress={() => toggle(entry, index)}
        />
      ))}
    </View>
  );
}

export const AccordionAnswer = ({ style, ...text }: TextProps) => (
  <InfoText {...text} style={[styles.paragraph, style]} />
);

/**
 * Timing needs a number to run to, and the answer's real height is not known here, so this limit
 * stands in for it. The window hides what overflows, so an answer taller than 3000 would lose its
 * end.
 */
const TALLEST_ANSWER = 3000;
const turn = { duration: 240 };
const step = { duration: 120 };
/**
 * Longer than the 120 ms of a step, so the first step is over 30 ms before the second begins.
 * Opening or closing takes 150 + 120 = 270 ms in all.
 */
const SECOND_STEP_DELAY = 150;

type AccordionRowProps = RowOptions & { entry: FaqEntry; onPress: () => void };

function AccordionRow({ entry, onPress, ...options }: AccordionRowProps) {
  // An entry without `active` starts closed.
  const { question, answer, active = false } = entry;
  const { fontColor, separatorColor } = useTheme();

  const chevron = useAnimatedStyle(() => ({
    transform: [{ rotate: withTiming(active ? '90deg' : '0deg', turn) }],
  }));
  // An answer gets its room before it fades in, and keeps it until it has faded out.
  const reveal = useAnimatedStyle(() => ({
    maxHeight: active
      ? withTiming(TALLEST_ANSWER, step)
      : withDelay(SECOND_STEP_DELAY, withTiming(0, step)),
    opacity: active ? withDelay(SECOND_STEP_DELAY, withTiming(1, step)) : withTiming(0, step),
  }));

  // Without a separator the rule has height 0 but keeps its vertical margins, so the rows stay
  // spaced. `seperatorStyle` is applied after it and can override both height and colour.
  const rule = { height: options.showSeparator ? 2 : 0, backgroundColor: separatorColor };
  return (
    <View>
      <View style={[styles.rule, rule, options.seperatorStyle]} />
      <Touchable
        accessibilityRole="button"
        aria-expanded={active}
        onPress={onPress}
        style={styles.questionRow}
      >
        <Label style={[styles.question, options.questionStyle]}>{question}</Label>
        <Animated.View style={chevron}>
          <ChevronRightIcon width={12} height={12} fill={fontColor} />
        </Animated.View>
      </Touchable>
      <Animated.View style={[styles.window, reveal]}>
        <Concealable hidden={!active} style={styles.answer}>
          {answer.map((paragraph, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the paragraphs never change their order.
            <AccordionAnswer key={index} style={options.answerStyle}>
              {paragraph}
            </AccordionAnswer>
          ))}
        </Concealable>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { alignSelf: 'stretch' },
  title: { padding: spacing.screenPadding },
  rule: { marginVertical: ResponsiveSize(8), marginHorizontal: spacing.screenPadding },
  questionRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    paddingHorizontal: spacing.screenPadding,
    paddingBottom: ResponsiveSize(6),
  },
  question: { flex: 1, minHeight: 18, fontFamily: fonts.bold, lineHeight: ResponsiveSize(20) },
  window: { overflow: 'hidden' },
  answer: { marginTop: 4, paddingHorizontal: spacing.screenPadding },
  paragraph: { lineHeight: ResponsiveSize(22), paddingBottom: 8 },
});
