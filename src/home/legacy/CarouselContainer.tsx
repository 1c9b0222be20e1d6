/*
 * Holds the scrolling content in a layer of its own and hides it for as long as
 * `EXPANDED_CAROUSEL_OPEN` is true, while `ref` gives the caller the inner ScrollView to move.
 */
import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useObserved } from '@/core/observable';
import { OverlayLayer } from '@/shell/overlayLayer';
import { Concealable } from '@/ui/Concealable';
import { TAB_BAR_HEIGHT } from '@/ui/theme';
import { EXPANDED_CAROUSEL_OPEN } from '../discovery/expandedCarousels';

type CarouselContainerProps = { ref?: Ref<ScrollView>; children: ReactNode };

/** The part of the screen that scrolls. "View all" covers it, and leaves header and tab bar. */
export const CarouselContainer = ({ ref, children }: CarouselContainerProps) => (
  <View style={styles.area}>
    <OverlayLayer>
      <Concealable hidden={useObserved(EXPANDED_CAROUSEL_OPEN)} style={styles.aboveTabBar}>
        <ScrollView
          ref={ref}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        >
          {children}
        </ScrollView>
      </Concealable>
    </OverlayLayer>
  </View>
);

/**
 * The bottom paddings add up: `TAB_BAR_HEIGHT` ends the scroll view above the tab bar, and the 100
 * scrolls along as room below the last child.
 */
const styles = StyleSheet.create({
  area: { flex: 1 },
  aboveTabBar: { flex: 1, paddingBottom: TAB_BAR_HEIGHT },
  content: { paddingBottom: 100 },
});
