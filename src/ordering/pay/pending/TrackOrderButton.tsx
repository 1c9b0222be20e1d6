import { useEffect, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { webBrowser } from '@/platform/internet/webBrowser';
import { appState } from '@/platform/system/appState';
import { ExternalLinkIcon } from '@/ui/icons';
import { useTheme } from '@/ui/theme';
import { showWebPage } from '@/ui/web/webLinks';
import { PillButton } from '../PillButton';

type TrackOrderButtonProps = { address: string; style?: StyleProp<ViewStyle> };

/** Opens the courier's own page, and closes that when the member turns away from the app. */
export function TrackOrderButton({ address, style }: TrackOrderButtonProps) {
  const { fontColor } = useTheme();
  const isTracking = useRef(false);
  useEffect(
    () =>
      appState.subscribe((status) => {
        if (status === 'inactive' && isTracking.current) webBrowser.close();
      }),
    [],
  );

  async function showTrackingBrowser() {
    isTracking.current = true;
    await showWebPage(address);
    isTracking.current = false;
  }

  return (
    <PillButton
      label="Track order"
      rightIcon={<ExternalLinkIcon width={14} height={14} fill={fontColor} />}
      onPress={showTrackingBrowser}
      style={style}
    />
  );
}
