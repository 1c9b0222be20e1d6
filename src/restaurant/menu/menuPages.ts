/*
 * Decides which pages the menu modal leads through, and types the props those pages receive.
 * `planMenuPages` is a pure function of the situation, so a newly chosen link or location changes
 * the plan only when it is called again.
 */
import type { DetailedLocation } from '@/domain/detailedLocation/detailedLocation';
import type { Brand, Location } from '@/domain/entities';
import type { ListPageKey, PagerPageProps } from '@/ui/pager/pagerTypes';
import type { SelectedMenu } from './list/menuSelection';
import type { LocationMenu } from './locationMenu';

/**
 * Gives for each page the props it takes besides the shared ones; `object` means none.
 */
export type MenuPages = {
  SelectLocation: object;
  LinkSelector: object;
  IntegratedMenu: object;
  Search: object;
  MenuSelector: { menu: LocationMenu[]; onSelect: (chosen: SelectedMenu) => void };
  OpenMenu: object;
  NoMenu: object;
};

/** What the modal hands to all of its pages. */
export type SharedMenuProps = {
  brand?: Brand;
  closeModal: () => void;
  locationId?: number;
  location?: DetailedLocation;
  setLocation: (location?: Location) => void;
  /** The address of the menu on the web. */
  uri?: string;
  setUri: (uri?: string) => void;
};

export type MenuPageProps = SharedMenuProps & PagerPageProps<MenuPages>;

type MenuSituation = {
  asksForLocation: boolean;
  hasLocation: boolean;
  showsIntegratedMenu: boolean;
  links: { url: string }[];
  chosenUri?: string;
};

/** The road through the modal. The search and the picker lie beside it. */
export function planMenuPages(situation: MenuSituation) {
  const { asksForLocation, hasLocation, showsIntegratedMenu, links, chosenUri } = situation;
  // A chosen link wins, and a sole link needs no choosing. With two links and no choice there is
  // no address.
  const uri = chosenUri || (links.length === 1 ? links[0]?.url : undefined);
  const pages: ListPageKey<MenuPages>[] = [];
  if (asksForLocation) pages.push('SelectLocation');
  if (showsIntegratedMenu) pages.push('IntegratedMenu');
  else if (links.length > 1) pages.push('LinkSelector');
  // Follows the list, so two links with `wine` chosen give `LinkSelector`, then `OpenMenu`.
  if (uri) pages.push('OpenMenu');
  // Before a location is known, an absence of links does not yet mean that there is no menu.
  if (hasLocation && !showsIntegratedMenu && links.length === 0) pages.push('NoMenu');
  return { pages, uri };
}

/**
 * Refuses only undefined, so an empty list of links still passes.
 */
export const hasMenuLinks = (location?: DetailedLocation): location is DetailedLocation =>
  location?.links.menus !== undefined;
