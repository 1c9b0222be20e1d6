import { expect, test } from 'vitest';
import { directionsLinks } from './directionsLinks';

test('what a name or an address holds stays inside its value', () => {
  const links = directionsLinks({
    name: 'Salt & Pepper #2',
    address: '5 Main St?, Troy, NY',
    location: {
      street: '5 Main St?',
      city: 'Troy',
      state: 'New York',
      zipCode: '12180',
      latitude: 42.5,
      longitude: -73.25,
    },
  });
  expect(links).toEqual({
    appleMaps:
      'https://maps.apple.com/?q=Salt%20%26%20Pepper%20%232&ll=42.5,-73.25&address=5%20Main%20St%3F,Troy,New%20York,12180',
    googleMapsOnIOS:
      'comgooglemaps://?q=Salt%20%26%20Pepper%20%232,5%20Main%20St%3F%2C%20Troy%2C%20NY&center=42.5,-73.25&zoom=14',
    googleMapsOnAndroid:
      'geo:42.5,-73.25?q=Salt%20%26%20Pepper%20%232,5%20Main%20St%3F%2C%20Troy%2C%20NY',
    googleMapsOnWeb: 'https://www.google.com/maps/search/?api=1&query=42.5,-73.25&zoom=14',
    waze: 'https://waze.com/ul?q=Salt%20%26%20Pepper%20%232&ll=42.5,-73.25&navigate=yes&zoom=17',
  });
});
