/** The build's own settings, by name. Overrides kept on the device are written over them at start. */
export type Configuration = Record<string, string | undefined>;

const LOCAL_BACKEND = 'http://localhost:4000';

// Each name stands in full: the bundler puts the value in its place.
const backend = process.env.EXPO_PUBLIC_BACKEND_ENDPOINT || pageOrigin();
export const config: Configuration = {
  BACKEND_ENDPOINT: backend,
  VERSION_OVERRIDE: process.env.EXPO_PUBLIC_VERSION_OVERRIDE,
  ENV_NAME: process.env.EXPO_PUBLIC_ENV_NAME || 'development',
  SENTRY_DSN: process.env.EXPO_PUBLIC_SENTRY_DSN,
  GOOGLE_MAPS_KEY: process.env.EXPO_PUBLIC_GOOGLE_MAPS_KEY,
  AMPLITUDE_API_KEY: process.env.EXPO_PUBLIC_AMPLITUDE_API_KEY,
  CLOUDINARY_ID: process.env.EXPO_PUBLIC_CLOUDINARY_ID,
  CLOUDINARY_PRESET: process.env.EXPO_PUBLIC_CLOUDINARY_PRESET,
  CLOUDINARY_CLOUD_NAME: process.env.EXPO_PUBLIC_CLOUDINARY_CLOUD_NAME || 'local',
  CDN_ENDPOINT: process.env.EXPO_PUBLIC_CDN_ENDPOINT || `${backend}/cdn`,
  CDN_UPLOAD_ENDPOINT: process.env.EXPO_PUBLIC_CDN_UPLOAD_ENDPOINT || backend,
  USA_STRIPE_PUBLISHABLE_KEY: process.env.EXPO_PUBLIC_USA_STRIPE_PUBLISHABLE_KEY,
  CAN_STRIPE_PUBLISHABLE_KEY: process.env.EXPO_PUBLIC_CAN_STRIPE_PUBLISHABLE_KEY,
  AUS_STRIPE_PUBLISHABLE_KEY: process.env.EXPO_PUBLIC_AUS_STRIPE_PUBLISHABLE_KEY,
  NZL_STRIPE_PUBLISHABLE_KEY: process.env.EXPO_PUBLIC_NZL_STRIPE_PUBLISHABLE_KEY,
  GOOGLE_PAY_TEST_ENV: process.env.EXPO_PUBLIC_GOOGLE_PAY_TEST_ENV,
  ENABLE_NETWORK_CONFIG: process.env.EXPO_PUBLIC_ENABLE_NETWORK_CONFIG,
  SUPPORT_EMAIL: process.env.EXPO_PUBLIC_SUPPORT_EMAIL || 'support@savora.example',
  WEBSITE: process.env.EXPO_PUBLIC_WEBSITE || 'https://www.savora.example',
  POLICIES_PAGE: process.env.EXPO_PUBLIC_POLICIES_PAGE || 'https://www.savora.example/policies',
  PARTNER_SITE: process.env.EXPO_PUBLIC_PARTNER_SITE || 'https://www.savora.example/restaurants',
  DOCUMENT_VIEWER: process.env.EXPO_PUBLIC_DOCUMENT_VIEWER || 'https://docs.google.com/viewer',
  POS_SHORT_LINK_PREFIX:
    process.env.EXPO_PUBLIC_POS_SHORT_LINK_PREFIX || 'https://short.register.example/',
  // The outside booking services. The local backend has a page in place of each.
  RESY_DOMAIN: process.env.EXPO_PUBLIC_RESY_DOMAIN || 'resy.example',
  RESY_WIDGET_HOST: process.env.EXPO_PUBLIC_RESY_WIDGET_HOST || `${backend}/outside/resy`,
  RESY_API_HOST: process.env.EXPO_PUBLIC_RESY_API_HOST || `${backend}/outside/resy`,
  RESY_API_KEY: process.env.EXPO_PUBLIC_RESY_API_KEY || '00000000000000000000000000000000',
  TOCK_HOST: process.env.EXPO_PUBLIC_TOCK_HOST || `${backend}/outside/tock`,
  TABLZ_DOMAIN: process.env.EXPO_PUBLIC_TABLZ_DOMAIN || 'tablz.localhost',
  OPENTABLE_HOST: process.env.EXPO_PUBLIC_OPENTABLE_HOST || `${backend}/outside/opentable`,
  OPENTABLE_CORRELATION_ID:
    process.env.EXPO_PUBLIC_OPENTABLE_CORRELATION_ID || '00000000-0000-4000-8000-000000000000',
  SEVENROOMS_HOST: process.env.EXPO_PUBLIC_SEVENROOMS_HOST || `${backend}/outside/sevenrooms`,
  RESERVATION_SHORT_LINK_DOMAIN:
    process.env.EXPO_PUBLIC_RESERVATION_SHORT_LINK_DOMAIN || 'reserve.savora.example',
  PRODUCTION_ENDPOINT: process.env.EXPO_PUBLIC_PRODUCTION_ENDPOINT || 'https://api.savora.example',
  STAGING_ENDPOINT:
    process.env.EXPO_PUBLIC_STAGING_ENDPOINT || 'https://api.savora-staging.example',
  LEGACY_STAGING_ENDPOINT:
    process.env.EXPO_PUBLIC_LEGACY_STAGING_ENDPOINT || 'https://legacy.savora-staging.example',
  DEVELOPMENT_ENDPOINT: process.env.EXPO_PUBLIC_DEVELOPMENT_ENDPOINT || LOCAL_BACKEND,
  PRODUCTION_UPLOAD_PRESET: process.env.EXPO_PUBLIC_PRODUCTION_UPLOAD_PRESET || 'memberpx',
  STAGING_UPLOAD_PRESET: process.env.EXPO_PUBLIC_STAGING_UPLOAD_PRESET || 'memberst',
  USA_STRIPE_TEST_KEY: process.env.EXPO_PUBLIC_USA_STRIPE_TEST_KEY,
  CAN_STRIPE_TEST_KEY: process.env.EXPO_PUBLIC_CAN_STRIPE_TEST_KEY,
  AUS_STRIPE_TEST_KEY: process.env.EXPO_PUBLIC_AUS_STRIPE_TEST_KEY,
  NZL_STRIPE_TEST_KEY: process.env.EXPO_PUBLIC_NZL_STRIPE_TEST_KEY,
  CLIENT_KEY: process.env.EXPO_PUBLIC_CLIENT_KEY || '00000000000000000000000000000000',
};

/** In a browser the backend that serves the page is the one to talk to; on a phone, the local one. */
function pageOrigin() {
  return typeof location === 'undefined' ? LOCAL_BACKEND : location.origin;
}
