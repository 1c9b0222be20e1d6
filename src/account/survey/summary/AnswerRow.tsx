/*
 * Draws one line of the summary: an icon, the question's title, its answer and a chevron. The
 * whole row is a single button, and the caller decides where it leads.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChevronRightIcon, type IconProps } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { InfoText, Label } from '@/ui/typography';
import {
  BuildingIcon,
  CalendarOutlineIcon,
  DiningIcon,
  DollarSymbol,
  PlateIcon,
  TravelDistance,
} from '../surveyIcons';
import { answerLabel, type SummaryEntry } from './summary';

/**
 * The keys are question slugs. A slug that isn't listed gets no icon, but its box is still drawn,
 * so the titles stay aligned. The widths replace the icons' own defaults, such as 31 for
 * BuildingIcon, and must stay within the 26 of the box.
 */
const QUESTION_ICONS = new Map<string, { Icon: ComponentType<IconProps>; width: number }>([
  ['dine-out-reasons', { Icon: DiningIcon, width: 20 }],
  ['price-range', { Icon: DollarSymbol, width: 20 }],
  ['try-new-restaurants', { Icon: BuildingIcon, width: 20 }],
  ['dine-out-frequency', { Icon: CalendarOutlineIcon, width: 20 }],
  ['travel-distance', { Icon: TravelDistance, width: 20 }],
  ['order-takeout-frequency', { Icon: PlateIcon, width: 24 }],
]);

export function AnswerRow({ entry, onPress }: { entry: SummaryEntry; onPress: () => void }) {
  const { fontColor } = useTheme();
  // Given a string, replace takes out the first question mark only.
  const { slug, title } = entry.question;
  const icon = QUESTION_ICONS.get(slug);
  return (
    <Touchable accessibilityRole="button" onPress={onPress} style={styles.row}>
      <View style={styles.icon}>
        {icon && <icon.Icon width={icon.width} height={24} fill={fontColor} />}
      </View>
      <Label style={styles.title}>{title.replace('?', '')}</Label>
      <InfoText color="secondaryTextColor" numberOfLines={2} style={styles.answer}>
        {answerLabel(entry)}
      </InfoText>
      <ChevronRightIcon width={12} height={12} fill={fontColor} />
    </Touchable>
  );
}

/**
 * The title takes the space that is left, while a long answer stops at 40% of the row and two
 * lines.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 56 },
  icon: { alignItems: 'center', justifyContent: 'center', width: 26, height: 26 },
  title: { flex: 1 },
  answer: { maxWidth: '40%', textAlign: 'right' },
});
