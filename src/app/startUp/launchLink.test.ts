import { expect, test } from 'vitest';
import { NavigationRef } from '@/core/navigation';
import { DEEP_LINKS_REF } from '@/shell/deepLinks';
import { followLaunchLink } from './launchLink';

test.each([
  ['no link', undefined, 'Loading', false],
  ['a link to a screen', 'savora://wallet', 'App', true],
  ['a link that only does something', 'savora://settings/notifications', 'Loading', false],
  ['a link that leads nowhere', 'savora://nowhere', 'Loading', false],
])('%s', async (_, link, routeAfter, expected) => {
  let key = 'Loading';
  NavigationRef.current = { getCurrentRoute: () => ({ key, name: key }) } as never;
  DEEP_LINKS_REF.current = {
    getInitialDeepLink: async () => link,
    async handleDeepLink(followed) {
      if (followed?.endsWith('nowhere')) throw new Error('Unknown deep link');
      key = routeAfter;
    },
  };
  expect(await followLaunchLink()).toBe(expected);
});
