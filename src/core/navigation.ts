/** The parameters of every route, by its name. `shell/routes.ts` declares them. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging.
export interface RouteParams {}

/** A route's name, and its parameters; these can be left out when none is required. */
export type RouteTarget<Name extends keyof RouteParams> = undefined extends RouteParams[Name]
  ? [name: Name, params?: RouteParams[Name]]
  : [name: Name, params: RouteParams[Name]];

type RouteState = { name: string; params?: object; state?: unknown };

/** What code outside the screens uses of the navigation container. */
type Container = {
  getCurrentRoute(): { key: string; name: string; params?: object; path?: string } | undefined;
  getRootState(): { index: number; routes: RouteState[] } | undefined;
  reset(state: { index?: number; routes: { name: string; params?: object }[] }): void;
  navigate<Name extends keyof RouteParams>(...target: RouteTarget<Name>): void;
  goBack(): void;
  canGoBack(): boolean;
  dispatch(action: { type: string; payload?: object }): void;
};

/** The one reference to the navigation container. Empty until the container is mounted. */
export const NavigationRef: { current: Container | null } = { current: null };
