import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { noConnectionError, SavoraError } from '@/core/api/errors';
import { Button } from '../buttons/Button';
import { spacing, useTheme } from '../theme';
import { Label, SectionTitle } from '../typography';
import { useIsInView } from '../useIsInView';
import { Spinner } from './Spinner';

export type LoadStateProps = {
  /** A read that has no data yet. It is paused while it waits for the network to return. */
  query: { error: unknown; isPaused?: boolean; refetch: () => unknown };
  style?: StyleProp<ViewStyle>;
};

/** Stands in place of what is still to be read: the wait, or the failure with "Try again". */
export function LoadState({ query: { error, isPaused, refetch }, style }: LoadStateProps) {
  const failure = isPaused ? noConnectionError() : error;
  return (
    <View style={[styles.area, style]}>
      {failure ? <Failure failure={failure} retry={refetch} /> : <Waiting />}
    </View>
  );
}

function Waiting() {
  const { fontColor } = useTheme();
  return (
    <>
      <Spinner color={fontColor} />
      <SlowNotice />
    </>
  );
}

const USUAL_WAIT = 10_000;

/** For beside a spinner or a skeleton: after a while it says that the wait is long. */
export function SlowNotice({ style }: { style?: StyleProp<TextStyle> }) {
  const [isSlow, setSlow] = useState(false);
  const isInView = useIsInView();
  useEffect(() => {
    if (!isInView) return;
    const timer = setTimeout(() => setSlow(true), USUAL_WAIT);
    return () => clearTimeout(timer);
  }, [isInView]);
  return (
    isSlow && (
      <Label center color="secondaryTextColor" style={[styles.message, style]}>
        This is taking longer than usual. Your connection may be slow.
      </Label>
    )
  );
}

function Failure({ failure, retry }: { failure: unknown; retry: () => unknown }) {
  const { title, message, type } = SavoraError.fromUnknown(failure);
  return (
    <>
      <View role="alert" style={styles.words}>
        <SectionTitle center>{type === 'no_connection' ? 'No connection' : title}</SectionTitle>
        <Label center style={styles.message}>
          {message}
        </Label>
      </View>
      {/* The read may wait for the network for long: the button doesn't wait with it. */}
      <Button label="Try again" onPress={() => void retry()} style={styles.retry} />
    </>
  );
}

const styles = StyleSheet.create({
  area: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    paddingHorizontal: spacing.screenPadding,
    paddingVertical: 32,
  },
  words: { gap: 8, maxWidth: 320 },
  message: { lineHeight: 23 },
  retry: { minWidth: 160 },
});
