import { type Configuration, config } from '@/core/config';

export type Preset = { label: string; value: string; overrides: Configuration };

const stagingPictures = {
  CLOUDINARY_ID: 'v1652800609',
  CLOUDINARY_PRESET: config.STAGING_UPLOAD_PRESET ?? '',
  CLOUDINARY_CLOUD_NAME: 'quorvel-test',
};

export const customPreset = {
  BACKEND_ENDPOINT: config.DEVELOPMENT_ENDPOINT ?? '',
  ...stagingPictures,
};

// Test accounts of the payment processor: nobody's card is charged.
const testKeys = Object.fromEntries(
  ['AUS', 'CAN', 'USA', 'NZL'].map((country) => [
    `${country}_STRIPE_PUBLISHABLE_KEY`,
    config[`${country}_STRIPE_TEST_KEY`],
  ]),
);

const custom: Preset = { label: 'Custom', value: 'custom', overrides: customPreset };

export const presets: Preset[] = [
  custom,
  {
    label: 'Staging',
    value: 'staging',
    overrides: {
      BACKEND_ENDPOINT: config.STAGING_ENDPOINT,
      ...stagingPictures,
      VERSION_OVERRIDE: undefined,
      ...testKeys,
    },
  },
  {
    label: 'Legacy Staging',
    value: 'legacyStaging',
    overrides: {
      BACKEND_ENDPOINT: config.LEGACY_STAGING_ENDPOINT,
      ...stagingPictures,
      VERSION_OVERRIDE: undefined,
    },
  },
  {
    label: 'Production',
    value: 'production',
    overrides: {
      BACKEND_ENDPOINT: config.PRODUCTION_ENDPOINT,
      CLOUDINARY_ID: 'v1652277894',
      CLOUDINARY_PRESET: config.PRODUCTION_UPLOAD_PRESET,
      CLOUDINARY_CLOUD_NAME: 'quorvel',
      VERSION_OVERRIDE: undefined,
    },
  },
];

/** The preset whose backend is in use; any other address is a custom one. */
export const defaultPreset = (): Preset =>
  presets
    .slice(1)
    .find(({ overrides }) =>
      config.BACKEND_ENDPOINT?.startsWith(overrides.BACKEND_ENDPOINT ?? '?'),
    ) ?? custom;
