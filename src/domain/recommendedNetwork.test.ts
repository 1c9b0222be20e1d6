import { expect, test } from 'vitest';
import { judgeNetwork } from './recommendedNetwork';

const wifi = { ssid: 'Nonna', password: 'basil' };
const onWifi = (ssid?: string) => ({ type: 'wifi', details: { ssid } });
const onCellular = { type: 'cellular', details: null };

test.each([
  ['inside, on cellular', onCellular, wifi, 0.008, false, true],
  ['inside, on another Wi-Fi', onWifi('Street'), wifi, 0.008, false, true],
  ['already in its Wi-Fi', onWifi('Nonna'), wifi, 0.008, false, false],
  ['down the street', onCellular, wifi, 0.02, false, false],
  ['nobody knows where', onCellular, wifi, undefined, false, false],
  ['a restaurant without a password', onCellular, { ssid: 'Nonna', password: '' }, 0, false, false],
  ['Android', onCellular, wifi, 0.008, true, false],
])('%s', (_, network, own, distance, isAndroid, recommended) => {
  const judged = judgeNetwork({ network, wifi: own, distance, isAndroid });
  expect(judged.shouldWeRecommendNetwork).toBe(recommended);
});
