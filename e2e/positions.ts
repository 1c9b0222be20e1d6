/** Among the restaurants of the local backend's city. */
export const DOWNTOWN = { latitude: 40.73, longitude: -73.99 };
