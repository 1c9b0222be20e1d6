import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import type { DrawerNavigationOptions } from '@react-navigation/drawer';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { device } from '@/platform/device';

/** A device that is short of memory: it keeps fewer screens. */
export const isConstrained = device.totalMemory < 4_096_000_000;

export const stackOptions: NativeStackNavigationOptions = {
  headerShown: false,
  headerTransparent: true,
  gestureEnabled: true,
  orientation: 'portrait_up',
};

export const drawerOptions: DrawerNavigationOptions = {
  headerShown: false,
  swipeEdgeWidth: 0,
};

export const tabOptions: BottomTabNavigationOptions = {
  headerShown: false,
  lazy: isConstrained,
};
