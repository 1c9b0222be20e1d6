/*
 * Places the phone in one of a few cities, or wherever another panel sends it. Every move passes
 * through `show`, which keeps the switches, the status bar and the location script in step with
 * `current`.
 */
import type { Fix } from '@/platform/position/location.types';
import { choice, outcomeLine, panel } from '../elements';
import { phone } from '../phone';
import { allowLocation } from './permissions';

type Place = { label: string; name: string; country: string; fix: Fix };

const downtown: Place = {
  label: 'New York',
  name: 'Washington Square, New York',
  country: 'US',
  fix: { latitude: 40.7308, longitude: -73.9973 },
};

const places: Place[] = [
  downtown,
  {
    label: 'At a bar',
    name: 'a bar that takes tabs, New York',
    country: 'US',
    fix: { latitude: 40.760544, longitude: -73.992656 },
  },
  {
    label: 'Toronto',
    name: 'Queen Street West, Toronto',
    country: 'CAN',
    fix: { latitude: 43.6474, longitude: -79.4031 },
  },
  {
    label: 'Melbourne',
    name: 'Smith Street, Melbourne',
    country: 'AUS',
    fix: { latitude: -37.802, longitude: 144.9842 },
  },
  {
    label: 'Auckland',
    name: 'Ponsonby, Auckland',
    country: 'NZL',
    fix: { latitude: -36.8545, longitude: 174.7462 },
  },
];

let current = downtown;
const outcome = outcomeLine(`The phone is at ${current.name}.`);
const switches = choice('Position', places, moveTo);

function show(place: Place) {
  current = place;
  switches.show(place);
  phone.statusBar.place.textContent = place.label;
  allowLocation(place.fix);
}

/**
 * The place needn't be in `places`. One made by the register picker is no entry of the list, so no
 * button shows as pressed.
 */
export function moveTo(place: Place) {
  show(place);
  outcome.tell(`The phone is at ${place.name}.`);
}

/** Takes the phone to a member's country, unless it is there already. */
export function travelTo(country: string) {
  // The first place of a country wins: a member from the US lands downtown, but a phone already at
  // the bar stays there. An unlisted country moves nothing.
  const place = places.find((one) => one.country === country);
  if (place && country !== current.country) moveTo(place);
}

export function positionPanel() {
  show(current);
  return panel('Position', [switches.view, outcome.view]);
}
