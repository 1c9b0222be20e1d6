/*
 * Puts the ways of giving feedback on one page: toasts, confetti, a shake, spinners, a failed read
 * and the loading overlay. Toasts and confetti start from functions that hooks provide, the shake
 * goes through a ref to the mounted component, and the rest is drawn straight from props. The
 * failed read needs no request, since LoadState is given a plain object with an error and a
 * refetch function, and that refetch answers with a toast.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { noConnectionError } from '@/core/api/errors';
import { Button } from '@/ui/buttons/Button';
import { useConfetti } from '@/ui/feedback/confetti';
import { LoadState } from '@/ui/feedback/LoadState';
import { Shakeable, type ShakeableHandle } from '@/ui/feedback/Shakeable';
import { Spinner } from '@/ui/feedback/Spinner';
import { useToast } from '@/ui/feedback/toast';
import { TickIcon } from '@/ui/icons';
import { LoadingOverlay } from '@/ui/loadingOverlay/LoadingOverlay';
import { useTheme } from '@/ui/theme';
import { Section } from '../frame';

/**
 * Shared by the three toasts of the first section. They pass it whole or spread it first and add
 * their own options, so a duration written after the spread would win. The toast of the failed
 * read passes no options.
 */
const seconds = { duration: 5000 };

export function Feedback() {
  const { showToast } = useToast();
  const { showConfetti } = useConfetti();
  // Spinners take their colour as a prop, so the theme's font colour is handed to them here and
  // follows a change of theme.
  const { fontColor } = useTheme();
  // The handle is null until Shakeable has mounted, hence the optional call in onPress: a press
  // without a handle does nothing instead of throwing.
  const shakeable = useRef<ShakeableHandle>(null);
  return (
    <>
      <Section title="Toasts">
        <Button label="Short" onPress={() => showToast('Copied', seconds)} />
        <Button
          label="Long, to dismiss"
          onPress={() =>
            showToast('Offer Successfully Claimed! You find it among your rewards.', {
              ...seconds,
              variant: 'light',
              dismissible: true,
              icon: <TickIcon width={30} height={30} style={styles.tick} />,
            })
          }
        />
        <Button
          label="Clipboard"
          onPress={() => showToast('Code copied', { ...seconds, variant: 'clipboard' })}
        />
      </Section>
      <Section title="Confetti">
        <Button label="Celebrate" onPress={() => showConfetti()} />
      </Section>
      <Section title="Not now">
        <Shakeable ref={shakeable}>
          <Button label="Shake" onPress={() => shakeable.current?.shake()} />
        </Shakeable>
      </Section>
      <Section title="Waiting">
        <View style={styles.row}>
          <Spinner color={fontColor} />
          <Spinner type="Pulse" color={fontColor} />
          <Spinner type="Bounce" color={fontColor} />
        </View>
      </Section>
      <Section title="A read that has failed">
        <LoadState
          query={{ error: noConnectionError(), refetch: () => showToast('Trying again') }}
        />
      </Section>
      <Section title="Loading the app" wide>
        <View style={styles.screen}>
          <LoadingOverlay isVisible />
        </View>
      </Section>
    </>
  );
}

/**
 * The fixed height and the hidden overflow of screen give the loading overlay a frame of its own,
 * and clip what would reach beyond it into the sections around it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 24 },
  tick: { marginRight: 8 },
  screen: { height: 480, overflow: 'hidden' },
});
