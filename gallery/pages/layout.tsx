/*
 * Shows the building blocks of a layout: separators, an accordion, rows and columns, and a
 * scrolling area. The content is constant and Layout holds no state, so whatever opens or scrolls
 * is handled by the components shown. Box is a plain coloured square that makes the placing inside
 * rows visible.
 */
import { StyleSheet, View } from 'react-native';
import { Accordion, type FaqEntry } from '@/ui/layout/Accordion';
import { Column, Row } from '@/ui/layout/flex';
import { ScrollingSafeArea } from '@/ui/layout/safeArea';
import {
  BillSeperator,
  LineSeperator,
  Seperator,
  SeperatorArea,
  SeperatorLabel,
  ThinLineSeperator,
} from '@/ui/layout/separators';
import { useTheme } from '@/ui/theme';
import { InfoText, Label } from '@/ui/typography';
import { Section } from '../frame';

/**
 * The names double as React keys, so they must stay unique. Nine of them are enough to overflow
 * the scrolling area: at a height of 200, eight gaps of 16 and twice 16 of padding take 160, which
 * leaves 40 for nine labels.
 */
const dishes = ['Soup', 'Salad', 'Noodles', 'Pizza', 'Oysters', 'Burger', 'Cake', 'Coffee', 'Tea'];

/**
 * An answer is a list of strings, not one string. The first entry has a single item and the second
 * has two, so both cases can be seen, next to a short and a long question.
 */
const questions: FaqEntry[] = [
  { question: 'Does my balance expire?', answer: ['What you have bought stays yours.'] },
  {
    question: 'Can I pay a part of the bill, and leave the rest to my friends?',
    answer: ['Yes: choose your share before you tip.', 'The rest stays open at the register.'],
  },
];

export const Layout = () => (
  <>
    <Section title="Rules">
      <SeperatorArea>
        <Seperator />
      </SeperatorArea>
      <SeperatorArea>
        <Seperator />
        <SeperatorLabel>OR ADD MORE FUNDS</SeperatorLabel>
        <Seperator />
      </SeperatorArea>
      <LineSeperator />
      <ThinLineSeperator />
      <BillSeperator />
    </Section>
    <Section title="Questions and answers" wide>
      <Accordion title="FAQs" data={questions} showSeparator topSeperatorStyle={styles.noRule} />
    </Section>
    <Section title="Rows and columns">
      <Row gap={8} justifyContent="flex-start">
        <Box />
        <Box />
        <Row ml="auto">
          <Box />
        </Row>
      </Row>
      <Row justifyContent="flex-start">
        <Row width={60} justifyContent="flex-start">
          <Box />
        </Row>
        <Column gap={4}>
          <Label>A slot of fixed width</Label>
          <InfoText>and a column that shrinks beside it, however long its text may become</InfoText>
        </Column>
      </Row>
    </Section>
    <Section title="A scrolling screen" wide>
      <View style={styles.screen}>
        <ScrollingSafeArea tabIndex={0} contentContainerStyle={styles.content}>
          {dishes.map((dish) => (
            <Label key={dish}>{dish}</Label>
          ))}
        </ScrollingSafeArea>
      </View>
    </Section>
  </>
);

/**
 * With its width of 40 it leaves 20 free in the row that is 60 wide, which shows that the slot
 * keeps its width whatever it holds. In the first row, the automatic left margin takes up the free
 * space and pushes the last square to the far end.
 */
function Box() {
  const { accentColor } = useTheme();
  return <View style={[styles.box, { backgroundColor: accentColor }]} />;
}

/**
 * noRule takes the height from the accordion's top separator while showSeparator stays on. The
 * fixed height of screen is what makes its content scroll, since without it the view could grow to
 * fit the labels.
 */
const styles = StyleSheet.create({
  box: { width: 40, height: 40, borderRadius: 8 },
  noRule: { height: 0 },
  screen: { height: 200 },
  content: { gap: 16, padding: 16 },
});
