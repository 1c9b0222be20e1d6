import { device } from '@/platform/system/device';
import { persistor, store } from './store';

export type TargetName = 'savora' | 'tolvo' | 'vyn';

/** Which of the app's variants runs. It changes only when the app starts over. */
export const Target = {
  current: 'savora' as TargetName,

  getDefaultTarget(): TargetName {
    const { country } = store.getState().user;
    if (country === 'NZL' || country === 'AUS') return 'vyn';
    return device.bundleId.includes('tolvo') ? 'tolvo' : 'savora';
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
