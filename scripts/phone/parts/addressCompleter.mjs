const known = '84 Bedford St, New York, NY, United States';

const completer = {
  async complete(text, near) {
    if (typeof text !== 'string') throw new Error('The 1st argument cannot be cast to type String');
    if (near !== null && typeof near !== 'object')
      throw new Error('The 2nd argument cannot be cast to type MapRegion?');
    return known.startsWith(text.replace(/, USA$/, '')) ? [known] : [];
  },
  async regionOf(text) {
    if (text !== known) throw new Error('No such place');
    return { latitude: 40.7321, longitude: -74.0053, latitudeDelta: 0.009, longitudeDelta: 0.012 };
  },
};

export const modules = ({ system }) => ({ AddressCompleter: system === 'ios' ? completer : null });
