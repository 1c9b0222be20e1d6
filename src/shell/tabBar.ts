import type { RefObject } from 'react';
import { emitter } from '@/platform/emitter';
import { device } from '@/platform/system/device';
import { TAB_BAR_HEIGHT, useTheme } from '@/ui/theme';

type TabPress = { screenName: string; previousScreenName: string };
type TabPressListener = (press: TabPress) => void;

/** Tells the screens which button of the tab bar was pressed, before anything moves. */
// biome-ignore lint/complexity/noStaticOnlyClass: there is one tab bar.
export class TabEventEmitter {
  static readonly TAB_PRESS_EVENT = 'TAB_BAR_PRESS';
  private static readonly presses = emitter<[TabPress]>();

  static sendEvent(screenName: string, previousScreenName: string) {
    TabEventEmitter.presses.emit({ screenName, previousScreenName });
  }

  static registerListener(listener: TabPressListener) {
    return { remove: TabEventEmitter.presses.subscribe(listener) };
  }

  static removeListener(listener: TabPressListener) {
    TabEventEmitter.presses.unsubscribe(listener);
  }
}

type ScrollableList = { scrollToOffset(to: { offset: number; animated?: boolean }): void };

let attachedList: RefObject<ScrollableList | null> | undefined;

/** A press on the tab that is shown already scrolls this list to its top. The last one counts. */
export const attachToTabBar = (list: RefObject<ScrollableList | null>) => {
  attachedList = list;
};

export const scrollAttachedListToTop = () =>
  attachedList?.current?.scrollToOffset({ offset: 0, animated: true });

/** The room that the tab bar takes below a screen's content. */
export const tabBarHeight = (bottomInset: number) =>
  device.platformName === 'android'
    ? TAB_BAR_HEIGHT + Math.max(bottomInset, 10) / 2
    : TAB_BAR_HEIGHT;

export const useTabBarHeight = () => tabBarHeight(useTheme().insets.bottom);
