import { StyleSheet, View } from 'react-native';
import type { Reward } from '@/funds/offers/reward';
import { CheckBox } from '@/ui/fields/CheckBox';
import { goalSteps } from './challengeFacts';
import { ProgressBar } from './ProgressBar';

/** The largest goal that is drawn as check boxes. */
export const MAX_GOAL_AMOUNT = 12;

type Progress = Pick<Reward, 'goalAmount' | 'progressAmount'>;

export const ChallengeProgress = ({ reward }: { reward: Progress }) =>
  reward.goalAmount > MAX_GOAL_AMOUNT ? (
    <ProgressBar aria-label="Progress" progress={{ value: reward.progressAmount }} />
  ) : (
    <GoalProgress goalAmount={reward.goalAmount} progressAmount={reward.progressAmount} />
  );

export function GoalProgress(progress: Progress) {
  const steps = goalSteps(progress);
  return (
    <View style={styles.row}>
      {steps.map((isReached, index) => (
        <CheckBox
          // biome-ignore lint/suspicious/noArrayIndexKey: a step is its place in the row.
          key={index}
          accessibilityLabel={`Step ${index + 1} of ${steps.length}`}
          disabled
          active={isReached}
          size={steps.length > 10 ? 20 : 24}
          activeColor="yellow"
          inactiveColor="textFieldBackgroundColor"
          borderInactiveColor="white"
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    marginVertical: 8,
    paddingTop: 8,
    // A press on a box is one on the tile around it.
    pointerEvents: 'none',
  },
});
