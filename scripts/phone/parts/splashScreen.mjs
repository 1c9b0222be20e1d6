export const modules = (phone) => ({
  ExpoSplashScreen: {
    hide() {
      phone.hasSplash = false;
    },
  },
});
