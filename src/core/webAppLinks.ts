import editions from '@/platform/editions.json';

/** The system would open a page of the web app in the browser, and a link of the app's own here. */
export function convertUniversalToLocalLink(link: string): string {
  let converted = link;
  for (const { production, staging } of Object.values(editions))
    converted = converted
      .replaceAll(webApp(production.domain), `${production.scheme}://`)
      // Each branch under test has its own host: "app.", its label, then the domain.
      .replaceAll(webApp(staging.domain, '([^./]+\\.)?'), `${staging.scheme}://`);
  return converted;
}

const webApp = (domain: string, label = '') =>
  new RegExp(`https?://app\\.${label}${domain.replaceAll('.', '\\.')}/`, 'gi');
