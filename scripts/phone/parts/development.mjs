// A development build insists on having come from a server. That one never answers here.
export const modules = () => ({
  SourceCode: { getConstants: () => ({ scriptURL: 'http://localhost:8081/index.bundle' }) },
  // Android's; an iPhone keeps them among its settings. Nobody has changed any.
  ReactDevToolsSettingsManager: { getGlobalHookSettings: () => null },
});
