import type { Navigators, RouteName } from '@/shell/routes';
import type { Rows } from '../row';
import { account } from './account';
import { auth } from './auth';
import { drawer } from './drawer';
import { help } from './help';
import { home } from './home';
import { root } from './root';
import { tabs } from './tabs';
import { wallet } from './wallet';

type RouteTable = {
  [Name in keyof Navigators]: {
    /** The routes that lead to the navigator, from the outermost. */
    within: RouteName[];
    rows: Rows<Navigators[Name]>;
  };
};

export const routes: RouteTable = {
  root: { within: [], rows: root },
  auth: { within: ['Login'], rows: auth },
  drawer: { within: ['App'], rows: drawer },
  home: { within: ['App', 'Home'], rows: home },
  tabs: { within: ['App', 'Home', '_Tabs'], rows: tabs },
  wallet: { within: ['App', 'Home', '_Tabs', 'Discovery'], rows: wallet },
  help: { within: ['App', 'HelpCenter'], rows: help },
  account: { within: ['App', 'AccountOverview'], rows: account },
};
