import type { PageSettings } from './routes';

/** Written in by the server when it bundles the page. */
declare const SETTINGS: PageSettings;

export const { appAddress, code, password } = SETTINGS;
