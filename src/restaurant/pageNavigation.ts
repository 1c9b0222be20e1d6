import type { ScreenNavigation } from '@/shell/routes';

/** A page that has nothing below it gives way to the app's first screen. */
export function goBack(navigation: ScreenNavigation) {
  if (navigation.canGoBack()) navigation.goBack();
  else navigation.replace('App');
}

/** Leaves all the restaurant pages that the member has opened one from another. */
export function goHome(navigation: ScreenNavigation) {
  const { routes } = navigation.getState();
  const first = routes.findIndex(({ name }) => name === 'GroupDetail');
  if (first > 0) navigation.pop(routes.length - first);
}
