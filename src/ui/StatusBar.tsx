import { useEffect, useRef } from 'react';
import { StatusBar as SystemStatusBar } from 'react-native';
import { observable, useObserved } from '@/core/observable';
import { device } from '@/platform/system/device';

type BarStyle = 'light-content' | 'dark-content';

/** What the parts of the app ask for. The latest one to come holds. */
const asked = new Map<object, BarStyle>();
const latest = observable<BarStyle | undefined>(undefined);
const settle = () => latest.set([...asked.values()].at(-1));

const isIPhone = device.platformName === 'ios';

/** Draws the clock and what stands beside it light or dark, for as long as it is mounted. */
export function StatusBar({ barStyle }: { barStyle: BarStyle }) {
  const self = useRef({}).current;
  useEffect(() => {
    asked.set(self, barStyle);
    settle();
  }, [self, barStyle]);
  useEffect(
    () => () => {
      asked.delete(self);
      settle();
    },
    [self],
  );
  return isIPhone ? null : <SystemStatusBar barStyle={barStyle} />;
}

/**
 * The same as an option of the outermost screens. From iOS 27 on an iPhone listens to nothing else, and
 * would draw a white clock on a light page whenever the phone itself is dark.
 */
export function useStatusBarOption(usual: BarStyle) {
  const style = useObserved(latest) ?? usual;
  if (!isIPhone) return undefined;
  return { statusBarStyle: style === 'light-content' ? 'light' : 'dark' } as const;
}
