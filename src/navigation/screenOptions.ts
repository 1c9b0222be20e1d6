import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import type { DrawerNavigationOptions } from '@react-navigation/drawer';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { isSavingPower } from '@/platform/system/battery';
import { device } from '@/platform/system/device';

let constrained: boolean | undefined;

/** A device that is short of memory or power: it keeps fewer screens. It stays so until the app ends. */
export function isConstrained(): boolean {
  constrained ??= isSavingPower() || device.totalMemory < 4_096_000_000;
  return constrained;
}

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

export const tabOptions = (): BottomTabNavigationOptions => ({
  headerShown: false,
  lazy: isConstrained(),
});
