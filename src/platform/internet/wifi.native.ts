import WifiManager from 'react-native-wifi-reborn';
import type { JoinNetwork } from './wifi.types';

export const joinNetwork: JoinNetwork = (ssid, password) =>
  WifiManager.connectToProtectedSSID(ssid, password, false, false);
