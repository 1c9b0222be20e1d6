export const modules = () => ({
  ExpoStoreReview: {
    isAvailableAsync: async () => true,
    // Both systems answer with nothing, whether or not they have shown their prompt.
    requestReview: async () => null,
  },
});
