// The server knows countries by names of its own.
const regions: Record<string, string> = { US: 'US', CAN: 'CA', AUS: 'AU', NZL: 'NZ' };

/** The two letters that the rest of the world knows a country by. */
export const regionOf = (country: string) => regions[country] ?? country;

/** The server's name for a region; "US" for all those where the network isn't. */
export const countryOf = (region?: string) =>
  Object.keys(regions).find((country) => regions[country] === region) ?? 'US';
