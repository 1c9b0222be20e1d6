// Starts the bundles of both phones, signed out and signed in, with a backend of their own. Nothing
// is seen, but what a phone's own files do wrong shows here.
import { transformUser } from '@/domain/member/userRecord';
import type { Member } from '../backend/data/members';
import { startBackend } from '../backend/server';
import { startOnPhone } from './phone.mjs';

const PATIENCE = 60_000;

async function start(bundle: string, system: string) {
  const { url } = await startBackend({ port: 0 });
  const state = await fetch(`${url}/_control/state`);
  const { members }: { members: Record<string, Member> } = await state.json();
  const ana = JSON.stringify(transformUser((members.ana as Member).user));
  const overrides = JSON.stringify({ BACKEND_ENDPOINT: url });
  const settings = { 'use-cache-store': { 'config.overrides': overrides } };
  const signedIn = { ...settings, 'redux:member': { 'persist:reducer:user': ana } };

  for (const [kept, text] of [
    [settings, 'Sign in or sign up'],
    [signedIn, 'Two Rivers Brewing East Village'],
  ] as const) {
    const { texts, problems } = startOnPhone({ bundle, system, kept });
    const end = Date.now() + PATIENCE;
    while (!texts.has(text) && Date.now() < end)
      await new Promise((resolve) => setTimeout(resolve, 200));
    if (texts.has(text)) continue;
    console.error(`On ${system} "${text}" doesn't show, but:`, [...texts], ...problems);
    process.exit(1);
  }
}

async function startAll([android = '', ios = '']: string[]) {
  await start(android, 'android');
  await start(ios, 'ios');
  console.log('The app starts on both phones.');
  process.exit(0);
}

startAll(process.argv.slice(2));
