import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, LinearTransition } from 'react-native-reanimated';
import Sortable from 'react-native-sortables';
import { taps } from '@/platform/display/taps';
import { movedByArrows, pressedByKeys } from '@/ui/keyPresses';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { Label } from '@/ui/typography';
import { answerTexts } from '../answerTexts';
import { chosenLook, plainLook } from '../choiceLook';
import type { QuestionPageProps } from '../surveyPages';
import { answering, QuestionFrame } from './QuestionFrame';
import { fullRanking, moved, unranked } from './ranking';
import { useWorkingAnswer } from './useWorkingAnswer';

export function RankSelector(page: QuestionPageProps) {
  const { question, preferenceForm, isActive } = page;
  const { options } = question;
  const {
    answer: ranked,
    change,
    isChanged,
  } = useWorkingAnswer(isActive, () => answerTexts(preferenceForm.getUserResponse(question.slug)));

  return (
    <QuestionFrame
      page={page}
      isChanged={isChanged}
      {...answering(page, fullRanking(options, ranked))}
    >
      <View style={styles.column}>
        {ranked.length > 0 && (
          <Sortable.Grid
            data={ranked}
            rowGap={GAP}
            // The rows are dragged as soon as they are touched.
            dragActivationDelay={0}
            // Also by a finger that is under way before the drag has begun.
            dragActivationFailOffset={Number.MAX_SAFE_INTEGER}
            activeItemScale={1.03}
            inactiveItemOpacity={1}
            overDrag="vertical"
            itemExiting={null}
            onDragEnd={({ data, fromIndex, toIndex }) => fromIndex !== toIndex && change(data)}
            renderItem={({ item, index }) => (
              <RankedRow
                option={item}
                rank={index + 1}
                onRemove={() => change((all) => all.filter((one) => one !== item))}
                onMove={(places) => change((all) => moved(all, item, places))}
              />
            )}
          />
        )}
        {unranked(options, ranked).map((option) => (
          <UnrankedRow key={option} option={option} onPress={() => change([...ranked, option])} />
        ))}
      </View>
    </QuestionFrame>
  );
}

type RankedRowProps = {
  option: string;
  rank: number;
  onRemove: () => void;
  onMove: (places: number) => void;
};

const rowActions = [
  { name: 'activate' },
  { name: 'up', label: 'Move up' },
  { name: 'down', label: 'Move down' },
];

function RankedRow({ option, rank, onRemove, onMove }: RankedRowProps) {
  const look = chosenLook(useTheme().accentColor);
  return (
    <View {...movedByArrows(1, onMove)}>
      <Sortable.Touchable
        accessible
        tabIndex={0}
        role="button"
        aria-label={`${option}, rank ${rank}`}
        accessibilityActions={rowActions}
        onAccessibilityAction={({ nativeEvent: { actionName } }) =>
          actionName === 'activate' ? onRemove() : onMove(actionName === 'up' ? -1 : 1)
        }
        onTap={() => taps.isSecond() || onRemove()}
        // The rule for second taps knows by it, and in a browser by the cursor, that the row takes a press.
        onStartShouldSetResponder={() => true}
        {...pressedByKeys(onRemove)}
        style={[styles.row, look.box]}
      >
        <View style={styles.badge}>
          <Label style={look.label}>{rank}</Label>
        </View>
        <Label center numberOfLines={2} style={look.label}>
          {option}
        </Label>
      </Sortable.Touchable>
    </View>
  );
}

function UnrankedRow({ option, onPress }: { option: string; onPress: () => void }) {
  const look = plainLook(useTheme());
  return (
    <Animated.View entering={FadeIn} layout={LinearTransition}>
      <Touchable accessibilityRole="button" onPress={onPress} style={[styles.row, look.box]}>
        <Label center numberOfLines={2} style={look.label}>
          {option}
        </Label>
      </Touchable>
    </Animated.View>
  );
}

const GAP = 10;

const styles = StyleSheet.create({
  column: { gap: GAP, paddingHorizontal: 30 },
  row: {
    justifyContent: 'center',
    height: 58,
    paddingHorizontal: 48,
    borderRadius: 10,
    cursor: 'pointer',
  },
  badge: {
    position: 'absolute',
    left: 10,
    alignItems: 'center',
    justifyContent: 'center',
    width: 30,
    height: 30,
    borderRadius: 15,
    backgroundColor: '#ffffff99',
  },
});
