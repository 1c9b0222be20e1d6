import { startTransition, useEffect, useRef, useState } from 'react';
import { StatusBar as SystemStatusBar } from 'react-native';
import { observable } from '@/core/observable';
import { device } from '@/platform/system/device';

type BarStyle = 'light-content' | 'dark-content';
type StatusBarProps = { barStyle: BarStyle };

/** What the parts of the app ask for. The latest one to come holds. */
const asked = new Map<object, BarStyle>();
const latest = observable<BarStyle | undefined>(undefined);
const settle = () => latest.set([...asked.values()].at(-1));

function AskedStatusBar({ barStyle }: StatusBarProps) {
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
  return null;
}

const isIPhone = device.platformName === 'ios';

/** Draws the clock and what stands beside it light or dark, for as long as it is mounted. */
export const StatusBar = (props: StatusBarProps) =>
  isIPhone ? <AskedStatusBar {...props} /> : <SystemStatusBar {...props} />;

/**
 * The same as an option of the outermost screens. From iOS 27 on an iPhone listens to nothing else, and
 * would draw a white clock on a light page whenever the phone itself is dark.
 */
export function useStatusBarOption(usual: BarStyle) {
  const [style = usual, setStyle] = useState(latest.get);
  useEffect(() => {
    // All screens lie below. Were it urgent, one that is just opening would be rendered in one go with it.
    const follow = () => startTransition(() => setStyle(latest.get()));
    follow();
    return latest.subscribe(follow);
  }, []);
  if (!isIPhone) return undefined;
  return { statusBarStyle: style === 'light-content' ? 'light' : 'dark' } as const;
}
