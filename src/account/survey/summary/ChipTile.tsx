/*
 * Shows a question's answers as chips in a tile that is one button. How many chips appear depends
 * on the measured width: layout sets the width, fittingChips picks the chips from it, and one more
 * chip counts the rest. The accessibility label names all the answers, including those that aren't
 * drawn.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChevronRightIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { BaseText, Heading, InfoText } from '@/ui/typography';
import { answerTexts } from '../answerTexts';
import { chipLook } from '../choiceLook';
import { fittingChips, NOT_ANSWERED, type SummaryEntry } from './summary';

export function ChipTile({ entry, onPress }: { entry: SummaryEntry; onPress: () => void }) {
  const { tileColor, borderColor, fontColor } = useTheme();
  // Until the first layout the width is 0 and no chip fits, so an answered question briefly shows
  // only its count.
  const [width, setWidth] = useState(0);
  const { title } = entry.question;
  const texts = answerTexts(entry.answer);
  // The chips shown are the first ones without gaps, because the running total also grows by those
  // left out. At width 100 the limit is 200: 'Mediterranean' takes 154, 'Thai' brings it to 218
  // and is left out, which makes hidden 1.
  const shown = fittingChips(texts, width);
  const hidden = texts.length - shown.length;

  return (
    <View style={styles.section}>
      <Heading accessibilityRole="header">{title}</Heading>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={`${title}: ${texts.join(', ') || NOT_ANSWERED}`}
        onPress={onPress}
        style={[styles.tile, { backgroundColor: tileColor, borderColor }]}
      >
        <View
          style={styles.chips}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        >
          {shown.map((text) => (
            <Chip key={text} text={text} isChosen />
          ))}
          {hidden > 0 && <Chip text={`+${hidden} more`} />}
          {texts.length === 0 && <InfoText>{NOT_ANSWERED}</InfoText>}
        </View>
        <ChevronRightIcon width={12} height={12} fill={fontColor} />
      </Touchable>
    </View>
  );
}

/**
 * The count is drawn with isChosen false, which sets it apart from the answers.
 */
function Chip({ text, isChosen = false }: { text: string; isChosen?: boolean }) {
  const look = chipLook(useTheme(), isChosen);
  return (
    <View style={[styles.chip, look.box]}>
      <BaseText numberOfLines={1} style={[styles.text, look.label]}>
        {text}
      </BaseText>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10 },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    minHeight: 60,
    padding: spacing.medium,
    borderRadius: 16,
    borderWidth: 1,
  },
  chips: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: spacing.tiny },
  chip: {
    justifyContent: 'center',
    height: 30,
    maxWidth: '100%',
    paddingHorizontal: 12,
    borderRadius: 15,
  },
  text: { fontSize: 12 },
});
