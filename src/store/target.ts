import editions from '@/platform/editions.json';
import { device } from '@/platform/system/device';
import { persistor, store } from './store';

export type TargetName = 'savora' | 'tolvo' | 'vyn';

const builtFor = () => (device.bundleId.includes('tolvo') ? 'tolvo' : 'savora');

/** The ids and schemes that the phone knows this app by, whichever variant runs in it. */
export const installedEdition = () => editions[builtFor()];

/** The edition whose web hosts the running variant uses. */
export const runningEdition = () => editions[Target.current === 'tolvo' ? 'tolvo' : 'savora'];

/** Which of the app's variants runs. It changes only when the app starts over. */
export const Target = {
  current: 'savora' as TargetName,

  getDefaultTarget(): TargetName {
    const { country } = store.getState().user;
    if (country === 'NZL' || country === 'AUS') return 'vyn';
    return builtFor();
  },

  reloadTarget() {
    Target.current = Target.getDefaultTarget();
  },

  select<T>(values: { [Name in TargetName]?: T | null } & { default: T }): T {
    return values[Target.current] ?? values.default;
  },
};

Target.reloadTarget();
persistor.subscribe(Target.reloadTarget);
