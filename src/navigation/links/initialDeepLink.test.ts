import { beforeEach, expect, test, vi } from 'vitest';

// Whether the link has been handed out is known for as long as the app runs: each case starts it anew.
beforeEach(() => vi.resetModules());

type Start = {
  launched?: string;
  launchedAgain?: string;
  kept?: string;
  isUpdateDue?: boolean;
  isSignedIn?: boolean;
};

async function start({
  launched,
  launchedAgain,
  kept,
  isUpdateDue = false,
  isSignedIn = true,
}: Start) {
  const { linking } = await import('@/platform/internet/linking');
  const { setupStore, store, syncStore } = await import('@/store/store');
  const { getAppUpdate } = await import('@/navigation/updatePrompt/useAppUpdate');
  const { getInitialDeepLink } = await import('./deepLinkRouter');
  vi.spyOn(linking, 'initial').mockResolvedValueOnce(launched).mockResolvedValueOnce(launchedAgain);
  const { settings, user } = store.getState();
  const targetVersion = isUpdateDue ? '99.0.0' : '';
  syncStore(
    setupStore({
      user: isSignedIn ? { ...user, email: 'ana@savora.example' } : {},
      settings: { ...settings, updateSettings: { ...settings.updateSettings, targetVersion } },
    }),
  );
  if (kept) getAppUpdate().cacheDeepLink(kept);
  const links = [await getInitialDeepLink(), await getInitialDeepLink()];
  return [...links, getAppUpdate().getDeepLink()];
}

test.each<[string, Start, first?: string, stillKept?: string]>([
  ['no link', {}],
  ['a link', { launched: 'a' }, 'a'],
  ['one link after the other', { launched: 'a', launchedAgain: 'b' }, 'a'],
  ['a link that waited for the update', { kept: 'b' }, 'b'],
  ['a new link before one that waited', { launched: 'a', kept: 'b' }, 'a', 'b'],
  ['a link, and an update first', { launched: 'a', isUpdateDue: true }, undefined, 'a'],
  ['an update still to come', { kept: 'b', isUpdateDue: true }, undefined, 'b'],
  ['an update, but nobody signed in', { launched: 'a', isUpdateDue: true, isSignedIn: false }, 'a'],
])('the app starts with %s', async (_, given, first, stillKept) => {
  expect(await start(given)).toEqual([first, given.launchedAgain, stillKept]);
});
