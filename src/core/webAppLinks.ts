import { config } from './config';

/** Which scheme of the app's own links stands for which host of the web app. */
const schemes = {
  SAVORA_PRODUCTION_WEB_APP: 'savora://',
  SAVORA_STAGING_WEB_APP: 'savora://',
  TOLVO_PRODUCTION_WEB_APP: 'tolvo://',
  TOLVO_STAGING_WEB_APP: 'tolvo-demo://',
};

/** The system would open a page of the web app in the browser, and a link of the app's own here. */
export function convertUniversalToLocalLink(link: string): string {
  let converted = link;
  for (const [name, scheme] of Object.entries(schemes)) {
    const host = config[name]?.replace(/^https?:\/\//, '').replaceAll('.', '\\.');
    if (!host) continue;
    // Each branch under test has its own host: "app.", its label, then the domain.
    const own = name.includes('STAGING') ? host.replace('app\\.', 'app\\.([^./]+\\.)?') : host;
    converted = converted.replaceAll(new RegExp(`https?://${own}/`, 'gi'), scheme);
  }
  return converted;
}
