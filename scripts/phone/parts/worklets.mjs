export const modules = (phone) => ({
  WorkletsModule: {
    installTurboModule: () => phone.installWorklets(),
    start() {},
  },
});
