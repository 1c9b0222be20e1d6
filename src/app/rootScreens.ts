import { getSignedInApp } from './laterCode';
import { NetworkConfigScreen } from './NetworkConfigScreen';
import { NoConnectionScreen } from './NoConnection';
import { LoadingScreen } from './startUp/LoadingScreen';
import { TolvoTombstone } from './TolvoTombstone';

/** The signed-in app and the screens around it, for the route tree below. */
export const rootScreens = {
  get App() {
    return getSignedInApp();
  },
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
