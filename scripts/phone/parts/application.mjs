export const modules = () => ({
  ExpoApplication: {
    applicationId: 'com.savora.app',
    nativeApplicationVersion: '1.0.0',
    nativeBuildVersion: '1',
  },
  ExpoCrypto: {
    randomUUID: () => crypto.randomUUID(),
    getRandomValues: (bytes) => crypto.getRandomValues(bytes),
  },
  EXDevLauncher: null,
  ExpoGo: null,
});
