/*
 * Holds a survey and a set of answers to it as plain records. Questions and answers are linked
 * only by slug, and options and selections only by their text, so new wording on one side has to
 * be repeated on the other. The shapes differ: the group 'dining-habits' nests its questions,
 * while their answers, such as 'dine-out-frequency', lie in the same flat list as the rest, and
 * the group itself has no answer. The slider is answered with a number, here 25 on a scale from 5
 * to 60, and the ranking with all five options in the chosen order.
 */
import type { QuestionRecord, SurveyRecord, SurveyResponse } from '@/account/survey/surveyQuery';

/**
 * Builds a question that is answered from a list. The options arrive as one text that is cut at
 * each comma followed by a space, so '$, $$, $$$, $$$$' gives four, and no option may contain that
 * pair itself. The slider and the group are written out by hand, as they have no such list.
 */
const choose = (
  type: string,
  slug: string,
  [title, label]: [string, string],
  options: string,
): QuestionRecord => ({ slug, title, label, type, options: options.split(', ') });

/** Every kind of question. Only the cuisines have more options than their page shows at first. */
export const survey: SurveyRecord = {
  id: 3,
  questions: [
    choose(
      'multi-select',
      'favorite-cuisines',
      ['Favorite cuisines', 'Which cuisines do you love?'],
      'Italian, Japanese, Mexican, Thai, Chinese, Indian, French, Mediterranean, American, Korean, Vietnamese, Seafood, Barbecue, Vegetarian, Spanish, Middle Eastern',
    ),
    choose(
      'multi-select',
      'favorite-drinks',
      ['Favorite drinks', 'What do you like to drink?'],
      'Wine, Cocktails, Craft beer, Sake, Coffee, Tea, Alcohol-free',
    ),
    choose(
      'rank',
      'favorite-qualities',
      ['What matters most', 'What matters most to you in a restaurant?'],
      'Food, Service, Atmosphere, Value, Location',
    ),
    choose(
      'single-button',
      'price-range',
      ['Price range', 'What do you usually spend on a meal?'],
      '$, $$, $$$, $$$$',
    ),
    {
      slug: 'travel-distance',
      title: 'Distance',
      label: 'How far would you travel for a great meal?',
      type: 'slider',
      default: 20,
      scale: [5, 60],
    },
    choose(
      'multi-select',
      'dine-out-reasons',
      ['Why do you dine out?', 'What brings you to a restaurant?'],
      'Date night, Friends, Family, Business, Celebrations, A quick bite',
    ),
    choose(
      'single-select',
      'try-new-restaurants',
      ['Trying new places', 'How often do you try a new restaurant?'],
      'Whenever I can, Now and then, I stick to my favorites',
    ),
    {
      slug: 'dining-habits',
      title: 'Your habits',
      label: 'Tell us about your week',
      type: 'multiple',
      options: null,
      questions: [
        choose(
          'single-select',
          'dine-out-frequency',
          ['Dining out', 'How often do you dine out?'],
          'Most days, Weekly, Monthly, Rarely',
        ),
        choose(
          'single-select',
          'order-takeout-frequency',
          ['Takeout', 'How often do you order takeout?'],
          'Most days, Weekly, Monthly, Never',
        ),
        choose(
          'multi-select',
          'favorite-meals',
          ['Favorite meals', 'Which meals do you go out for?'],
          'Breakfast, Brunch, Lunch, Dinner, Late night',
        ),
      ],
    },
  ],
};

/** One answer is empty, and one sub-question has none. */
export const answersOfRegular: SurveyResponse[] = [
  { slug: 'favorite-cuisines', selections: ['Italian', 'Japanese', 'Seafood'] },
  { slug: 'favorite-drinks', selections: ['Wine', 'Coffee'] },
  {
    slug: 'favorite-qualities',
    title: 'What matters most',
    selections: ['Food', 'Atmosphere', 'Service', 'Value', 'Location'],
  },
  { slug: 'price-range', title: 'Price range', selections: ['$$'] },
  { slug: 'travel-distance', title: 'Distance', selections: [25] },
  { slug: 'dine-out-reasons', selections: [] },
  { slug: 'try-new-restaurants', title: 'Trying new places', selections: ['Now and then'] },
  { slug: 'dine-out-frequency', selections: ['Weekly'] },
  { slug: 'favorite-meals', selections: ['Brunch', 'Dinner'] },
];
