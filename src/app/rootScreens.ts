import { NetworkConfigScreen } from './NetworkConfigScreen';
import { NoConnectionScreen } from './NoConnection';
import { LoadingScreen } from './startUp/LoadingScreen';
import { TolvoTombstone } from './TolvoTombstone';

/** The screens around the signed-in app, for the route tree below. */
export const rootScreens = {
  get Loading() {
    return LoadingScreen;
  },
  get NoConnection() {
    return NoConnectionScreen;
  },
  get NetworkConfig() {
    return NetworkConfigScreen;
  },
  get TolvoTombstone() {
    return TolvoTombstone;
  },
};
