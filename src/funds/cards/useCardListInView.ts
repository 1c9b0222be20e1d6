import { useRef } from 'react';
import type { ScrollView } from 'react-native';
import { onceMounted } from '@/ui/onceMounted';

/** For a page that ends with a card selector: its open list pushes the page up, and shows whole. */
export function useCardListInView() {
  const scroll = useRef<ScrollView>(null);
  const isListOpen = useRef(false);
  return {
    scrollProps: {
      ref: scroll,
      // Only now has the list its height.
      onContentSizeChange() {
        if (isListOpen.current) onceMounted(() => scroll.current?.scrollToEnd());
      },
    },
    onOverlayChange(isOpen: boolean) {
      isListOpen.current = isOpen;
    },
  };
}
