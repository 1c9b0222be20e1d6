import { required } from '@/core/wire';
import { controlOf } from '../../backend/controlClient';
import { longHistory } from '../../backend/data/history';
import { openPhone, type Phone, startApp, timeUntilShown } from '../browser';
import { compare, type Measure } from '../measure';

export const measure: Measure = async ({ size, rounds }) => {
  const length = size.locations / 2;
  const long = await phoneWithHistory(length);
  const short = await phoneWithHistory(20);
  const against = { against: 'the same with 20', atMost: 1.5, rounds };
  return [
    await compare({
      what: `from a press to the first screen of a history of ${length} records, JSON.parse apart`,
      ...against,
      subject: () => firstScreen(long),
      yardstick: () => firstScreen(short),
    }),
    await compare({
      what: 'the app’s own part of that: the browser has received the text beforehand',
      ...against,
      subject: () => firstScreen(long, receiveBeforehand),
      yardstick: () => firstScreen(short, receiveBeforehand),
    }),
  ];
};

async function phoneWithHistory(length: number) {
  const phone = await openPhone({ locations: 40, brands: 30, member: 'ana' });
  const backend = controlOf(phone.url);
  const { ledger } = required((await backend.state()).members.ana);
  const history = longHistory(ledger.history, length);
  await backend.change({ members: { ana: { ledger: { history } } } });
  await phone.context.addInitScript(() => {
    // Each time as at the first: nothing of the history is on the phone.
    if (location.host) localStorage.removeItem('redux:persist/persist:reducer:history');
    const { parse } = JSON;
    JSON.parse = (text, revive) => {
      if (!String(text).startsWith('{"transactions"')) return parse(text, revive);
      console.timeStamp('pause');
      const reply = parse(text, revive);
      console.timeStamp('resume');
      return reply;
    };
  });
  return phone;
}

async function firstScreen(phone: Phone, prepare = async () => {}) {
  const { page } = await startApp(phone, 'PAY');
  await page.evaluate(prepare);
  const button = page.getByRole('button', { name: 'Open transaction history list' });
  const time = await timeUntilShown(page, 'Bill Paid', () => button.click());
  await page.close();
  return time;
}

/** Runs in the page. Megabytes cost a browser much time, the more so while a tool watches its network. */
async function receiveBeforehand() {
  const PATH = '/api/v5/current_user/history';
  const { fetch } = window;
  const text = await (await fetch(PATH, { headers: { Authorization: 'Bearer token-ana' } })).text();
  window.fetch = async (address, options) => {
    if (!String(address).endsWith(PATH)) return fetch(address, options);
    return Object.assign(await fetch('/health'), { text: async () => text });
  };
}
