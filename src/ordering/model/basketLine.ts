import type { GroupSelections, PortionSelections } from './selections';

/** An item in the basket, with the member's choices. */
export type BasketLine = {
  /** Stays when the line is edited. */
  id: string;
  /** New at every save. */
  hash: string;
  menuId: string;
  categoryId: string;
  menuItemId: string;
  name: string;
  quantity: number;
  /** Dollars, for all units. What the member pays comes from the draft ticket. */
  price: number;
  portions: PortionSelections;
  modifiers: GroupSelections;
  modifierLabel?: string;
};
