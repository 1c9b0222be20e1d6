type Params = Record<string, unknown> | undefined;

export type RouteState = { name: string; params?: object; state?: unknown };

/** What code outside the screens uses of the navigation container. */
type Container = {
  getCurrentRoute(): { key: string; name: string; params?: object; path?: string } | undefined;
  getRootState(): { index: number; routes: RouteState[] } | undefined;
  reset(state: { index?: number; routes: { name: string; params?: object }[] }): void;
  navigate(name: string, params?: Params): void;
  goBack(): void;
  canGoBack(): boolean;
  dispatch(action: { type: string; payload?: object }): void;
};

/** The one reference to the navigation container. Empty until the container is mounted. */
export const NavigationRef: { current: Container | null } = { current: null };
