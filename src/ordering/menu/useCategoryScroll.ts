import type { FlashListRef, ViewToken } from '@shopify/flash-list';
import { useEffect, useMemo, useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { wait } from '@/core/async';
import { useLatest } from '@/core/hooks/useLatest';
import { useRefState } from '@/core/hooks/useRefState';
import type { OrderScreenProps } from '../order/orderPages';
import { CATEGORY_BAR_HEIGHT } from './CategoryBar';
import { isHeading, type MenuList, type MenuRow } from './useMenuList';

const EXPANSION = 150;
/** The list scrolls only once the sheet is at its top. */
const SCROLL_DELAY = 200;
/** About as long as the system takes for an animated scroll. */
const GLIDE = 500;

/** Keeps the list and the active category in step. Its operations keep their identity. */
export function useCategoryScroll(list: MenuList, sheetRef: OrderScreenProps['sheetRef']) {
  const listRef = useRef<FlashListRef<MenuRow>>(null);
  const [readCategory, setActiveCategory, active] = useRefState<string | undefined>(undefined);
  const latest = useLatest(list);
  const searchTop = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const operations = useMemo(() => {
    // The rows that pass by on the way to a category don't count as read.
    let movesUnderWay = 0;

    async function scrollTo(name?: string) {
      const { currentMenu, listViewItems } = latest.current;
      const category = currentMenu?.categories.find((category) => category.name === name);
      if (!category)
        return listRef.current?.scrollToOffset({ offset: searchTop.current, animated: false });
      const { posId } = category;
      if (posId === active.current) return;

      setActiveCategory(posId);
      movesUnderWay += 1;
      if (category === currentMenu?.categories[0]) {
        listRef.current?.scrollToOffset({ offset: 0, animated: true });
        await wait(GLIDE);
      } else {
        const index = listViewItems.findIndex((row) => isHeading(row) && row.posId === posId);
        await listRef.current?.scrollToIndex({ index, viewOffset: -CATEGORY_BAR_HEIGHT });
      }
      movesUnderWay -= 1;
    }

    return {
      /** Without a name the search field comes to the top. */
      onPressHeading(name?: string) {
        sheetRef.current?.expand({ duration: EXPANSION });
        clearTimeout(timer.current);
        timer.current = setTimeout(() => scrollTo(name), SCROLL_DELAY);
      },
      onRowsInView({ viewableItems: [first] }: { viewableItems: ViewToken<MenuRow>[] }) {
        // A report comes late: a search may have taken its row out of the list.
        if (movesUnderWay > 0 || !first?.item) return;
        // A heading counts too: a quick scroll passes no item slowly enough to report it.
        const category = isHeading(first.item) ? first.item.posId : first.item.categoryId;
        setActiveCategory(first.index === 0 ? undefined : category);
      },
      onDetailsLayout({ nativeEvent }: LayoutChangeEvent) {
        searchTop.current = nativeEvent.layout.height;
      },
    };
  }, [latest, active, setActiveCategory, sheetRef]);

  // A search or another mode may have taken the category out of the list.
  const isListed = list.categories.some(({ posId }) => posId === readCategory);
  const activeCategory = isListed ? readCategory : undefined;

  return { listRef, activeCategory, setActiveCategory, ...operations };
}
