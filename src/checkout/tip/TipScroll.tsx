import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { device } from '@/platform/system/device';
import { SCREEN_HEIGHT, useTheme } from '@/ui/theme';

type TipScrollProps = ScrollViewProps & { extraRoom?: number; ref?: Ref<ScrollView> };

/** The content of a tip page, which ends above the page's floating button. */
export function TipScroll({ extraRoom = 0, ...scroll }: TipScrollProps) {
  const { insets } = useTheme();
  const button = SCREEN_HEIGHT > 700 ? 70 : 50;
  const edge = insets.bottom || (device.platformName === 'ios' ? 30 : 40);
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom: button + edge + extraRoom }}
      {...scroll}
    />
  );
}
