import type { SharedValue } from 'react-native-reanimated';
import type { SearchConfig } from '@/domain/search/searchConfig';

type SearchSwitches = {
  /** The sheet goes to its half position and its list to the top. On unless told. */
  snap?: boolean;
  /** The map may move to the results. On unless told. */
  fit?: boolean;
  /** The map moves to hold every result, even when enough of them are in view. Off unless told. */
  forceFit?: boolean;
};

/** The only way to change the map's search. It takes the whole search, not what has changed. */
export type SetSearchConfig = (config: SearchConfig, switches?: SearchSwitches) => void;

/** Where the result sheet rests. */
export const SHEET = { lowest: 0, half: 1, top: 2 } as const;

/** The sheet's place among the positions of `SHEET`, with fractions on its way between them. */
export type SheetIndex = SharedValue<number>;

export type SheetHandle = {
  snapToIndex(index: number): void;
  scrollToTop(options: { animated: boolean }): void;
};
