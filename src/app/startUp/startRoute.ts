import type { TargetName } from '@/store/target';

type NavigationState = { index?: number; routes: { name: string }[] };

/** What is known when the app starts, or starts over. */
export type StartFacts = {
  target: TargetName;
  /** Null or absent while unknown. */
  isConnected?: boolean | null;
  isRegionBlocked: boolean;
  /** Whether a catalog was ever loaded. */
  hasCatalog: boolean;
  isSignedIn: boolean;
  /** Where an unfinished sign-in was, as text. */
  savedNavigation?: string;
  /** Whether that sign-in can still go on. */
  hasPhoneToken: boolean;
};

export type StartRoute =
  | { name: 'TolvoTombstone' | 'NoConnection' | 'Login' | 'App' }
  | { name: 'ResumeSignIn'; state: NavigationState };

/** Where a start leads. A link that opened the app may lead elsewhere, but not past the first two. */
export function startRoute(facts: StartFacts): StartRoute {
  if (facts.target === 'tolvo') return { name: 'TolvoTombstone' };
  if (facts.isConnected === false && (facts.isRegionBlocked || !facts.hasCatalog))
    return { name: 'NoConnection' };
  if (facts.isSignedIn) return { name: 'App' };
  const state = facts.hasPhoneToken ? readNavigation(facts.savedNavigation) : undefined;
  return state ? { name: 'ResumeSignIn', state } : { name: 'Login' };
}

function readNavigation(text = ''): NavigationState | undefined {
  try {
    const state: NavigationState = JSON.parse(text);
    return state.routes.length > 0 && state.routes.every(({ name }) => name !== 'Loading')
      ? state
      : undefined;
  } catch {
    return undefined;
  }
}
