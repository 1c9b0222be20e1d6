import { device } from '@/platform/system/device';
import { store } from '@/store/store';

/** US states, the federal district and the territories, by postal code. */
export const states: Record<string, string> = {
  AL: 'Alabama',
  AK: 'Alaska',
  AS: 'American Samoa',
  AZ: 'Arizona',
  AR: 'Arkansas',
  CA: 'California',
  CO: 'Colorado',
  CT: 'Connecticut',
  DE: 'Delaware',
  DC: 'Columbia',
  FM: 'Micronesia',
  FL: 'Florida',
  GA: 'Georgia',
  GU: 'Guam',
  HI: 'Hawaii',
  ID: 'Idaho',
  IL: 'Illinois',
  IN: 'Indiana',
  IA: 'Iowa',
  KS: 'Kansas',
  KY: 'Kentucky',
  LA: 'Louisiana',
  ME: 'Maine',
  MH: 'Marshall Islands',
  MD: 'Maryland',
  MA: 'Massachusetts',
  MI: 'Michigan',
  MN: 'Minnesota',
  MS: 'Mississippi',
  MO: 'Missouri',
  MT: 'Montana',
  NE: 'Nebraska',
  NV: 'Nevada',
  NH: 'New Hampshire',
  NJ: 'New Jersey',
  NM: 'New Mexico',
  NY: 'New York',
  NC: 'North Carolina',
  ND: 'North Dakota',
  MP: 'Northern Mariana Islands',
  OH: 'Ohio',
  OK: 'Oklahoma',
  OR: 'Oregon',
  PW: 'Palau',
  PA: 'Pennsylvania',
  PR: 'Puerto Rico',
  RI: 'Rhode Island',
  SC: 'South Carolina',
  SD: 'South Dakota',
  TN: 'Tennessee',
  TX: 'Texas',
  UT: 'Utah',
  VT: 'Vermont',
  VI: 'Virgin Islands',
  VA: 'Virginia',
  WA: 'Washington',
  WV: 'West Virginia',
  WI: 'Wisconsin',
  WY: 'Wyoming',
};

const postalCodes: Record<string, RegExp> = {
  US: /^\d{5}(-\d{4})?$/,
  CAN: /^[a-z]\d[a-z][ -]?\d[a-z]\d$/i,
  AUS: /^\d{4}$/,
  NZL: /^\d{4}$/,
};

/** Whether the text is a postal code of the country that the app runs for. */
export function isZipCode(text: string): boolean {
  const { country = 'US' } = store.getState().settings;
  return postalCodes[country]?.test(text) ?? false;
}

const cityState = new RegExp(`^[a-z\\s]{3,},?\\s?(${Object.keys(states).join('|')})$`, 'i');

/** Whether the text reads as a city followed by a state's code. Nothing needs to stand between them. */
export const isCityState = (text: string): boolean => cityState.test(text.trim());

const countries: Record<string, string> = { US: 'US', CA: 'CAN', AU: 'AUS', NZ: 'NZL' };

/** The device's own country, in the backend's words. */
export const getDeviceCountry = async (): Promise<string> =>
  countries[device.countryCode ?? ''] ?? 'US';
