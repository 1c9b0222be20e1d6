import type { Location } from './entities';

type Place = Pick<Location, 'name' | 'address'> & {
  location: Pick<
    Location['location'],
    'street' | 'city' | 'state' | 'zipCode' | 'latitude' | 'longitude'
  >;
};

/** Links that show a restaurant in the map apps. Its texts are escaped one by one. */
export function directionsLinks({ name, address, location }: Place) {
  const { street, city, state = '', zipCode, latitude, longitude } = location;
  const title = encodeURIComponent(name);
  const titleAndAddress = `${title},${encodeURIComponent(address)}`;
  const addressParts = [street, city, state, zipCode].map(encodeURIComponent).join();
  const point = `${latitude},${longitude}`;
  return {
    appleMaps: `https://maps.apple.com/?q=${title}&ll=${point}&address=${addressParts}`,
    googleMapsOnIOS: `comgooglemaps://?q=${titleAndAddress}&center=${point}&zoom=14`,
    googleMapsOnAndroid: `geo:${point}?q=${titleAndAddress}`,
    googleMapsOnWeb: `https://www.google.com/maps/search/?api=1&query=${point}&zoom=14`,
    waze: `https://waze.com/ul?q=${title}&ll=${point}&navigate=yes&zoom=17`,
  };
}
