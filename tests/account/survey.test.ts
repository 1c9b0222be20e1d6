import { act } from 'react';
import { beforeEach, expect, test } from 'vitest';
import { getSurveyQuestions, SurveyType, usePreferences } from '@/account/survey/surveyQuery';
import { usePreferenceForm } from '@/account/survey/usePreferenceForm';
import type { BackendControl } from '../../backend/controlClient';
import { backendInProcess, finish } from '../inProcess';
import { outcome, screenWith, signInAs, wait } from '../memberInProcess';

const SURVEY = '/api/v5/current_user/surveys/';

let backend: BackendControl;

const answer = (slug: string, ...selections: (string | number)[]) => ({ slug, selections });
const stored = async () => (await backend.state()).members.ana?.surveyAnswers;

const price = { ...answer('price-range', '$$'), title: null, answered_at: '2026-01-31' };
const weekly = answer('dine-out-frequency', 'Weekly');
const drinks = answer('favorite-drinks', 'Tea');

beforeEach(async () => {
  backend = backendInProcess();
  await backend.change({ members: { ana: { surveyAnswers: [price, weekly, drinks] } } });
  await signInAs(backend, 'ana');
});

async function openForm() {
  const { questions, responses, surveyId } = await finish(getSurveyQuestions());
  const form = screenWith(usePreferenceForm);
  act(() => {
    form().setSurveyQuestions(questions);
    form().setUserResponses(responses);
  });
  return { form, surveyId };
}

test('the survey is empty until it has loaded, and stays when the next screen’s load fails', async () => {
  const first = screenWith(usePreferences);
  expect(first()).toMatchObject({ surveyId: 0, totalQuestions: 0, responseValid: false });
  await wait();
  const kinds = new Set(first().surveyQuestions.map(({ type }) => type));
  expect(kinds).toEqual(new Set(Object.values(SurveyType)));

  await backend.fail({ path: SURVEY, status: 500 });
  const second = screenWith(usePreferences);
  await wait();
  expect(await backend.requests(SURVEY)).toHaveLength(2);
  expect(second()).toMatchObject({ totalQuestions: 8, responseValid: true });
});

test('a question of an unknown kind is left out, and a slider without a scale gets one', async () => {
  const questions = ['photo', 'slider'].map((type) => ({ slug: type, title: '', label: '', type }));
  await backend.change({ survey: { questions } });
  const survey = await finish(getSurveyQuestions());
  expect(survey.questions).toMatchObject([{ slug: 'slider', scale: [5, 60] }]);
});

test('one answer is saved in its place, beside the others as they came', async () => {
  const { form, surveyId } = await openForm();
  const rarely = answer('dine-out-frequency', 'Rarely');
  await outcome(() => form().updateUserResponses(rarely, surveyId));
  expect(await stored()).toEqual([price, rarely, drinks]);

  const minutes = answer('travel-distance', 25);
  await outcome(() => form().updateUserResponses(minutes, surveyId));
  expect(await stored()).toEqual([price, weekly, drinks, minutes]);
});

test('the answers to sub-questions are found, and saved at the end', async () => {
  const { form, surveyId } = await openForm();
  expect(form().getMultipleUserResponses('price-range')).toEqual({});
  expect(form().getMultipleUserResponses('dining-habits')).toStrictEqual({
    'dine-out-frequency': weekly,
    'order-takeout-frequency': undefined,
    'favorite-meals': undefined,
  });
  const given = [answer('favorite-meals', 'Lunch'), answer('dine-out-frequency')];
  await outcome(() => form().updateMultipleUserResponses(given, surveyId));
  expect(await stored()).toEqual([price, drinks, ...given]);
});

test('an answer outlasts a late reply and a failed save', async () => {
  const { form, surveyId } = await openForm();
  const own = answer('price-range', '$');
  const newer = answer('favorite-drinks', 'Sake');
  act(() => form().setUserResponse(own));
  act(() => form().setUserResponses([answer('price-range', '$$$$'), newer]));

  await backend.fail({ path: `${SURVEY}*`, status: 500, times: 1 });
  expect(await outcome(() => form().submitUserResponses(surveyId))).toMatch(/./);
  await outcome(() => form().submitUserResponses(surveyId));
  expect(await stored()).toEqual([newer, own]);
});
