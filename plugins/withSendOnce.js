// @ts-check
// Keeps Android's HTTP client from repeating a payment by itself: see SendOnce.java. React Native gives
// that client no timeouts, so without pings it would go on using a connection that has gone dead, and
// each request on it would hang.
const { cpSync } = require('node:fs');
const { join } = require('node:path');
const { withDangerousMod, withMainApplication } = require('expo/config-plugins');

const START = 'super.onCreate()';
// Without an HTTP cache: the pictures' clients come from this factory too, and have their own.
const INSTALL = `
    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory {
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder()
        .addNetworkInterceptor(com.savora.network.SendOnce())
        .pingInterval(15, java.util.concurrent.TimeUnit.SECONDS)
        .build()
    }`;

/** @type {import('expo/config-plugins').ConfigPlugin} */
const withSource = (config) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      const folder = 'app/src/main/java/com/savora/network';
      const target = join(project.modRequest.platformProjectRoot, folder, 'SendOnce.java');
      cpSync(join(__dirname, 'SendOnce.java'), target);
      return project;
    },
  ]);

/** @type {import('expo/config-plugins').ConfigPlugin} */
module.exports = (config) =>
  withMainApplication(withSource(config), (project) => {
    const { contents } = project.modResults;
    if (!contents.includes(START)) throw new Error(`MainApplication has no ${START}`);
    if (!contents.includes(INSTALL))
      project.modResults.contents = contents.replace(START, START + INSTALL);
    return project;
  });
