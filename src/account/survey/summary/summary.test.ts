/*
 * Checks how the summary sorts questions into tiles and rows, words an answer and limits the
 * chips.
 */
import { expect, test } from 'vitest';
import type { SurveyQuestion } from '../surveyQuery';
import { answerLabel, fittingChips, summarize } from './summary';

/**
 * The title repeats the slug, so a question made with 'Distance' gets the minutes in its label.
 */
const question = (slug: string, more?: Partial<SurveyQuestion>): SurveyQuestion => ({
  slug,
  title: slug,
  label: '',
  type: 'single-select',
  options: [],
  questions: [],
  scale: [5, 60],
  ...more,
});

test('only answered chip questions get a tile, and sub-questions lead to their parent', () => {
  const habits = question('habits', {
    type: 'multiple',
    questions: [question('a'), question('b')],
  });
  const { tiles, rows } = summarize(
    [question('favorite-cuisines'), question('favorite-drinks'), habits],
    [{ slug: 'favorite-drinks', selections: [] }],
  );
  // The cuisines have no response and drop out. The drinks stay despite their empty selections,
  // and keep index 1, their place in the survey and not among the tiles.
  expect(tiles).toMatchObject([{ page: { questionIndex: 1 } }]);
  const page = { type: 'multiple', questionIndex: 2 };
  expect(rows).toMatchObject([
    { question: { slug: 'a' }, page },
    { question: { slug: 'b' }, page },
  ]);
});

// Zero is a real answer, whereas an empty text counts as none.
test.each([
  ['Distance', [25], '25 min'],
  ['Distance', [0], '0 min'],
  ['Distance', [], 'Not answered'],
  ['Meals', ['Brunch', 'Dinner'], 'Brunch'],
  ['Meals', [''], 'Not answered'],
])('%s answered with %j reads "%s"', (slug, selections, label) => {
  const { rows } = summarize([question(slug)], [{ slug, selections }]);
  expect(rows.map(answerLabel)).toEqual([label]);
});

// At 79 the limit is 158: 'Thai' takes 64, and 'Italian' with 94 reaches it exactly.
test.each([
  ['before the first layout', 0, []],
  ['a chip that just fills the second line is left out, and all after it', 79, ['Thai']],
  ['all fit', 200, ['Thai', 'Italian', 'Tea']],
])('chips: %s', (_, width, shown) => {
  expect(fittingChips(['Thai', 'Italian', 'Tea'], width)).toEqual(shown);
});
