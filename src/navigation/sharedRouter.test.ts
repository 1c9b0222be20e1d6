import { afterEach, expect, test, vi } from 'vitest';
import { Target } from '@/store/target';
import { sharedRouter } from './sharedRouter';

vi.mock('@react-navigation/native', () => ({ DrawerActions: {}, StackActions: {} }));

afterEach(Target.reloadTarget);

const stackAt = (name: string) => ({ type: 'stack', index: 0, routes: [{ key: name, name }] });

test.each([
  ['savora', 'Login'],
  ['tolvo', 'TolvoTombstone'],
] as const)('in the edition "%s" the end of a session leads to "%s"', (edition, shown) => {
  Target.current = edition;
  const router = sharedRouter({ getStateForAction: () => stackAt('Login') });
  const next = router.getStateForAction?.(
    ...([stackAt('TolvoTombstone'), { type: 'RESET' }] as unknown as []),
  );
  expect(next).toEqual(stackAt(shown));
});

test('"back" leaves the farewell, and with it the app', () => {
  Target.current = 'tolvo';
  const router = sharedRouter({ getStateForAction: () => stackAt('Loading') });
  const step = [stackAt('TolvoTombstone'), { type: 'GO_BACK' }] as unknown as [];
  expect(router.getStateForAction?.(...step)).toBeNull();
});
