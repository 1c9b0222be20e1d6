/*
 * Checks which provider a link leads to, the requests and addresses that the providers build, and
 * the token that tells Tablz who the member is. Config is filled with example hosts and fetch is
 * replaced, so nothing leaves the test. The expected addresses are written out whole, so a changed
 * order or encoding of the parameters fails a test.
 */
import { DateTime } from 'luxon';
import { afterEach, expect, test, vi } from 'vitest';
import { decodeBase64 } from '@/core/base64';
import { config } from '@/core/config';
import { withMemberToken } from './memberToken';
import { chooseProvider } from './useReservationProvider';

// Runs after the imports, which works because the providers read config when they are called. The
// short-link domain isn't set here; the last link in the table below relies on config's own value.
Object.assign(config, {
  RESY_WIDGET_HOST: 'https://widgets.resy.example',
  RESY_API_HOST: 'https://api.resy.example',
  RESY_API_KEY: 'key',
  TOCK_HOST: 'https://tock.example',
  TABLZ_DOMAIN: 'tablz.example',
  OPENTABLE_HOST: 'https://opentable.example',
  OPENTABLE_CORRELATION_ID: 'corr',
  SEVENROOMS_HOST: 'https://sevenrooms.example',
});

// In most of the world it is the next day by then.
const date = DateTime.fromISO('2026-03-06T22:00', { zone: 'America/Los_Angeles' });
/**
 * Both provider tests use this wish, so its day and its 4 guests reappear in the expected
 * addresses.
 */
const wish = { date, guests: 4, allergens: [] };

// Puts the real fetch back, even after a failed test.
afterEach(() => vi.unstubAllGlobals());

// Undefined means that no provider takes the link. Resy's host must match in case, while Tock's
// may be in capitals. The link that names both Tock and SevenRooms goes to Tock. Tablz needs
// https, a host below its domain and a slash after the host, so its name in the path or before an
// "@" doesn't count.
test.each([
  ['https://widgets.resy.example/?venueId=7', 'resy'],
  ['https://WIDGETS.resy.example/?venueId=7', undefined],
  ['https://widgets.resy.example/', undefined],
  ['HTTPS://WWW.TOCK.EXAMPLE/lucia', 'tock'],
  ['https://tock.example/?from=sevenrooms.example', 'tock'],
  ['https://Lucia.Tablz.example/', 'tablz'],
  ['https://tablz.example/', undefined],
  ['https://lucia.tablz.example', undefined],
  ['http://lucia.tablz.example/', undefined],
  ['https://evil.example/x.tablz.example/', undefined],
  ['https://x.tablz.example@evil.example/', undefined],
  ['https://x.tablz.example.evil.example/', undefined],
  ['https://opentable.example/restref/client/?rid=9', 'opentable'],
  ['https://opentable.example/r/lucia?rid=9', undefined],
  ['https://sevenrooms.example/lucia', 'sevenrooms'],
  ['https://reserve.savora.example/lucia', 'sevenrooms'],
])('%s is a link of: %s', (link, kind) => {
  expect(chooseProvider(undefined, link)?.kind).toBe(kind);
});

test('OpenTable is asked for noon of the restaurant’s own day', () => {
  const provider = chooseProvider(undefined, 'https://opentable.example/restref/client/?rid=9');
  // The wish is for 22:00, yet both times read 12:00, with the colon encoded as %3A.
  expect(provider?.getBackupURL(wish)).toBe(
    'https://opentable.example/restref/client/?corrid=corr&covers=4&datetime=2026-03-06T12%3A00&lang=en&partySize=4&restref=9&rid=9&rtype=ism&searchdatetime=2026-03-06T12%3A00',
  );
});

test('Resy is asked with its own key alone, and each table gets its widget', async () => {
  const slot = { date: { start: '2026-03-06 19:30:00' }, config: { type: 'Bar', token: 'a/b' } };
  // The second record is empty and must be skipped without spoiling the first.
  const fetch = vi.fn(async () => Response.json({ results: { venues: [{ slots: [slot, {}] }] } }));
  vi.stubGlobal('fetch', fetch);
  // The venue comes from the query, not from the part after "#".
  const provider = chooseProvider(undefined, 'https://widgets.resy.example/?venueId=7#/venues/7');

  expect(await provider?.fetchSlots(wish)).toEqual([
    {
      time: '7:30 PM',
      type: 'Bar',
      token:
        'https://widgets.resy.example/?date%3D2026-03-06%26seats%3D4&src=resy.example-venue-details&venueId=7#/venues/7?date=2026-03-06&seats=4&tableConfigId=a%2Fb',
    },
  ]);
  // The options must match exactly, so an added header would fail the test.
  expect(fetch).toHaveBeenCalledWith(
    'https://api.resy.example/4/find?day=2026-03-06&lat=0&long=0&party_size=4&venue_id=7',
    { headers: { Authorization: 'api_key="key"' }, credentials: 'omit' },
  );
});

/**
 * The three-letter country code decides how a number without a prefix is read.
 */
const zoe = { firstName: 'Zoë', lastName: 'Li', email: 'z@x.example', country: 'CAN' };

// A number that can't be parsed leaves the phone undefined, and JSON.stringify then omits the key.
test.each([
  ['4165550108', { phone: '+1 416 555 0108' }],
  ['none', {}],
])('Tablz is told who the member with the number "%s" is', (phoneNumber, phone) => {
  // The old token has to go, "a+b" is read as "a b" and written as a%20b, and the "?x" after "#"
  // must stay untouched.
  const link = 'https://a.tablz.example/book?token=old&for=a+b#top?x';
  const signed = withMemberToken(link, { ...zoe, phoneNumber });
  const token = new URL(signed).searchParams.get('token') ?? '';

  expect(signed).toBe(
    `https://a.tablz.example/book?for=a%20b&token=${encodeURIComponent(token)}#top?x`,
  );
  // The "=" padding is written as "~" in the token and is turned back before decoding.
  expect(token).not.toContain('=');
  expect(decodeBase64(token.replaceAll('~', '='))).toBe(
    JSON.stringify({ first_name: 'Zoë', last_name: 'Li', email: 'z@x.example', ...phone }),
  );
});

// A text that is no address comes back unchanged instead of throwing.
test.each(['https://evil.example/x.tablz.example/', 'no address'])('%s gets no token', (link) => {
  expect(withMemberToken(link, zoe)).toBe(link);
});
