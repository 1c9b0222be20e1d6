import { NetworkConfigScreen } from './NetworkConfigScreen';
import { NoConnectionScreen } from './NoConnection';
import { LoadingScreen } from './startUp/LoadingScreen';
import { TolvoTombstone } from './TolvoTombstone';

/** The screens around the signed-in app, for the route tree below. */
export const rootScreens = {
  Loading: LoadingScreen,
  NoConnection: NoConnectionScreen,
  NetworkConfig: NetworkConfigScreen,
  TolvoTombstone,
};
