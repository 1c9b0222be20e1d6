import { useMemo, useReducer } from 'react';

export type SelectedMenu = { menuIndex: number; categoryIndex: number };

type SelectionState = {
  selectedMenu: SelectedMenu;
  /** Where the list is to scroll: a new object with each choice, also of the same place. */
  destination?: SelectedMenu;
  /** The member moves the list, and the marked category follows it. */
  isFollowing: boolean;
};

export type SelectionEvent =
  | { type: 'chosen'; menuIndex?: number; categoryIndex: number }
  | { type: 'dragged' }
  | { type: 'sectionSeen'; categoryIndex: number };

export const firstSelection: SelectionState = {
  selectedMenu: { menuIndex: 0, categoryIndex: 0 },
  isFollowing: false,
};

/** A choice moves the list and the member's scrolling moves the mark, but never both at once. */
export function reduceSelection(state: SelectionState, event: SelectionEvent): SelectionState {
  const { selectedMenu, isFollowing } = state;
  switch (event.type) {
    case 'chosen': {
      const { menuIndex = selectedMenu.menuIndex, categoryIndex } = event;
      const chosen = { menuIndex, categoryIndex };
      return { selectedMenu: chosen, destination: chosen, isFollowing: false };
    }
    case 'dragged':
      return isFollowing ? state : { selectedMenu, isFollowing: true };
    case 'sectionSeen': {
      const { categoryIndex } = event;
      if (!isFollowing || categoryIndex === selectedMenu.categoryIndex) return state;
      return { ...state, selectedMenu: { ...selectedMenu, categoryIndex } };
    }
  }
}

export type MenuSelection = ReturnType<typeof useMenuSelection>;

/** Which menu a list shows, and which of its categories is marked. */
export function useMenuSelection() {
  const [{ selectedMenu, destination }, tell] = useReducer(reduceSelection, firstSelection);
  // Timers and other pages keep these.
  const operations = useMemo(
    () => ({
      setSelectedMenu: (chosen: SelectedMenu) => tell({ type: 'chosen', ...chosen }),
      onMenuIndexChange: (menuIndex: number) =>
        tell({ type: 'chosen', menuIndex, categoryIndex: 0 }),
      onCategoryIndexChange: (categoryIndex: number) => tell({ type: 'chosen', categoryIndex }),
      onDrag: () => tell({ type: 'dragged' }),
      onSectionSeen: (categoryIndex: number) => tell({ type: 'sectionSeen', categoryIndex }),
    }),
    [],
  );
  return { selectedMenu, destination, ...operations };
}
