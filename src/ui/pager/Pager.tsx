import {
  type ComponentType,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
} from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView as PlainScrollView,
  Platform,
  StyleSheet,
  View,
} from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import Animated, { FadeIn, useReducedMotion } from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { TrackingContextProvider } from '@/core/events/tracking';
import { useDebounce } from '@/core/hooks/useDebounce';
import { screenReader } from '@/platform/display/screenReader';
import { device } from '@/platform/system/device';
import { Concealable } from '../Concealable';
import { onceMounted } from '../onceMounted';
import { Paused } from '../Paused';
import { useBackPress } from '../useBackPress';
import { LoaderPage } from './LoaderPage';
import { OutsideScrollView } from './OutsideScrollView';
import type {
  AnyPages,
  ListPageKey,
  PagerConfig,
  PagerControls,
  PagerFooterProps,
  PagerHeaderProps,
  PagerPageConfig,
  PagerPageProps,
} from './pagerTypes';
import type { PagerPage } from './pageStack';
import { isLoader, usePageStack } from './usePageStack';

type PagerProps<Pages, Shared> = {
  config: PagerConfig<Pages, Shared>;
} & NoInfer<PagerOptions<Pages, Shared> & SharedProps<Shared>>;

type SharedProps<Shared> = object extends Shared ? { pageProps?: Shared } : { pageProps: Shared };

type PagerOptions<Pages, Shared> = {
  /** The main road through the pages; all of them when absent. It may change at any time. */
  pages?: ListPageKey<Pages>[];
  /** A key that isn't on the list, such as one saved long ago, opens the first page. */
  initialPage?: string;
  header?: ComponentType<PagerHeaderProps & Shared>;
  footer?: ComponentType<PagerFooterProps & Shared>;
  closePager?: () => void;
  /** In place of `closePager` when the road is at its end. */
  onEndReached?: () => void;
  onPageChange?: (pageKey: string) => void;
  setFullScreen?: (fullScreen: boolean) => void;
  /** Decides alone about the phone's own "back". */
  backHandler?: () => boolean;
  controlRef?: Ref<PagerControls<Pages>>;
  disableAnimations?: boolean;
  disableGestures?: boolean;
  ScrollComponent?: typeof ScrollView;
};

// A page's own properties were checked where it was opened: the stack only hands them on.
type AnyPageConfig = PagerPageConfig<PagerPageProps<AnyPages>>;

const loader = { title: '', component: LoaderPage, disableGestures: true } as AnyPageConfig;

const FADE = 180;

/** In a browser a stroke on the trackpad would throw the member out of the page. */
const hasSwipes = Platform.OS !== 'web';

/** The pages of a wizard, side by side: forward along a list, aside to other pages, and back. */
export const Pager = PageStrip as <Pages, Shared = object>(
  props: PagerProps<Pages, Shared>,
) => ReactNode;

function PageStrip({
  config,
  pages = Object.keys(config),
  initialPage,
  pageProps,
  header: Header,
  footer: Footer,
  closePager,
  onEndReached,
  onPageChange,
  setFullScreen,
  backHandler,
  controlRef,
  disableAnimations,
  disableGestures,
  ScrollComponent = ScrollView,
}: PagerProps<AnyPages, object>) {
  const { width } = useSafeAreaFrame();
  const scroll = useRef<PlainScrollView>(null);
  const { stack, hasMoved, controls, operationsOf } = usePageStack({
    list: pages,
    initialPage,
    isKnown: (pageKey) => pageKey in config,
    onEnd: () => (onEndReached ?? closePager)?.(),
    onBack: (place) => scroll.current?.scrollTo({ x: place * width, animated: false }),
  });

  const configOf = (page?: PagerPage) =>
    isLoader(page?.pageKey) ? loader : config[page?.pageKey ?? ''];
  const top = stack.at(-1);
  const topConfig = configOf(top);
  const canGoBack = stack.length > 1;

  const topPage = useRef<View>(null);
  const drawn = useRef(0);
  const isStill = useReducedMotion() || disableAnimations || device.platformName === 'android';
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever another page is on top.
  useLayoutEffect(() => {
    const toTop = (animated: boolean) => scroll.current?.scrollToEnd({ animated });
    const hasGrown = stack.length > drawn.current;
    drawn.current = stack.length;
    if (!hasMoved.current) toTop(false);
    // A page may be replaced before the strip has come to it.
    const isForward = hasGrown || top?.isReplacement === true;
    setFullScreen?.(topConfig?.fullScreen ?? false);
    return onceMounted(() => toTop(hasMoved.current && isForward && !isStill));
  }, [top?.id, stack.length]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever another page is on top.
  useEffect(() => {
    if (!hasMoved.current) return;
    const timer = setTimeout(() => screenReader.focus(topPage.current), FADE);
    return () => clearTimeout(timer);
  }, [top?.id]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: with every change of the stack.
  useEffect(() => {
    if (top) onPageChange?.(top.pageKey);
  }, [stack]);

  useBackPress(() => {
    if (backHandler) return backHandler();
    if (canGoBack) controls.goBack();
    else closePager?.();
    return true;
  });
  useImperativeHandle(controlRef, () => ({
    ...controls,
    getCurrentPage: () => top,
    canGoBack: () => canGoBack,
  }));

  // Where the strip stood when the finger left it.
  const lifted = useRef(0);
  const settle = useDebounce(
    (offset: number) => {
      const place = Math.round(offset / width);
      const swiped = stack.length - 1 - place;
      if (swiped > 0 && Math.abs(offset - lifted.current) > 5) controls.goBack(swiped);
    },
    50,
    [stack, width],
  );
  const offsetOf = (event: NativeSyntheticEvent<NativeScrollEvent>) =>
    event.nativeEvent.contentOffset.x;

  if (!top) return null;
  return (
    <View style={styles.fill}>
      {Header && (
        <Header
          title={topConfig?.title ?? ''}
          onBack={() => controls.goBack()}
          pages={stack}
          showBackButton={topConfig?.showBackButton ?? canGoBack}
          hideCloseButton={topConfig?.hideCloseButton}
          centerTitle={topConfig?.centerTitle}
          {...pageProps}
        />
      )}
      <ScrollComponent
        ref={scroll}
        horizontal
        pagingEnabled={hasSwipes}
        bounces={false}
        overScrollMode="never"
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={12}
        keyboardShouldPersistTaps="handled"
        scrollEnabled={hasSwipes && !disableGestures && !topConfig?.disableGestures}
        onScrollEndDrag={(event) => {
          lifted.current = offsetOf(event);
        }}
        onMomentumScrollEnd={(event) => settle(offsetOf(event))}
        style={styles.fill}
      >
        {stack.map((page, index) => {
          const Page = configOf(page)?.component;
          const isActive = index === stack.length - 1;
          return (
            <Animated.View key={page.id} entering={FadeIn.duration(FADE)} style={{ width }}>
              <OutsideScrollView>
                <Concealable
                  ref={isActive ? topPage : undefined}
                  tabIndex={-1}
                  hidden={!isActive}
                  style={styles.page}
                >
                  <TrackingContextProvider screenName={page.pageKey}>
                    <Paused isPaused={index < stack.length - 2}>
                      {Page && (
                        <Page
                          {...pageProps}
                          index={index}
                          isActive={isActive}
                          isHidden={!isActive}
                          currentPageIndex={stack.length - 1}
                          canGoBack={canGoBack}
                          {...(closePager && { closeModal: closePager })}
                          setFullScreen={setFullScreen}
                          {...operationsOf(page)}
                          {...page.props}
                        />
                      )}
                    </Paused>
                  </TrackingContextProvider>
                </Concealable>
              </OutsideScrollView>
            </Animated.View>
          );
        })}
      </ScrollComponent>
      {Footer && (
        <Footer
          goBack={() => controls.goBack()}
          goToNext={controls.goToNext}
          currentIndex={stack.length - 1}
          numOfPages={pages.length}
          {...pageProps}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: {
    flex: 1,
    // It has the focus for a moment, and shows no ring.
    outlineStyle: 'solid',
    outlineWidth: 0,
    // Else a browser scrolls the whole strip up to a button that is still sliding in.
    ...Platform.select({ web: { overflow: 'clip' } as object }),
  },
});
