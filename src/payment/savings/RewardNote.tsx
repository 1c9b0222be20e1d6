import { type Ref, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { haptics } from '@/platform/display/haptics';
import { Shakeable, type ShakeableHandle } from '@/ui/feedback/Shakeable';
import { useTheme } from '@/ui/theme';
import { InfoText } from '@/ui/typography';

type RewardNoteProps = { text: string; isWarning: boolean; ref: Ref<ShakeableHandle> };

/** The line under a reward's name: its terms, or why it can't be used. */
export function RewardNote({ text, isWarning, ref }: RewardNoteProps) {
  const warning = useTheme().type === 'light' ? 'gold' : 'yellow';
  return (
    <Shakeable ref={ref} style={styles.note}>
      <InfoText color={isWarning ? warning : 'secondaryTextColor'}>{text}</InfoText>
    </Shakeable>
  );
}

/** `refuse` answers a press on a reward that can't be used: its note shakes. */
export function useRewardNote() {
  const note = useRef<ShakeableHandle>(null);
  function refuse() {
    haptics.trigger('notificationError');
    note.current?.shake();
  }
  return { note, refuse };
}

const styles = StyleSheet.create({ note: { flexShrink: 1 } });
