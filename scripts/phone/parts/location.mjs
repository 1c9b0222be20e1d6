export const modules = () => ({
  ExpoLocation: {
    getForegroundPermissionsAsync: async () => ({ granted: true }),
    requestForegroundPermissionsAsync: async () => ({ granted: true }),
    getCurrentPositionAsync: async () => ({
      coords: { latitude: 40.73, longitude: -73.99, accuracy: 5 },
    }),
  },
});
