import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppStateStore } from '@/core/appState';
import { useTracking } from '@/core/events/tracking';
import type { PayPageProps } from '@/payment/transaction/payPages';
import { camera } from '@/platform/camera/camera';
import { haptics } from '@/platform/display/haptics';
import { Button } from '@/ui/buttons/Button';
import { QRCodeIcon, RightArrowIcon } from '@/ui/icons';
import { useModal } from '@/ui/modals/useModal';
import { SCREEN_HEIGHT, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Label, Title } from '@/ui/typography';

/** Reads the code that the restaurant's register shows. */
export function TicketScanner({ isActive, goToPage }: PayPageProps) {
  const { insets, tileAccent, borderColor, fontColor, accentColor } = useTheme();
  const { log } = useTracking();
  const { isOpen } = useModal();
  const [scanned, setScanned] = useState('');

  // biome-ignore lint/correctness/useExhaustiveDependencies: a code that stays in view is handled once.
  useEffect(() => {
    if (!scanned) return;
    log('scan_check_qr_code');
    if (isActive) {
      haptics.trigger('effectHeavyClick');
      goToPage('ExternalLinkLoader', { link: scanned });
    }
    setScanned('');
  }, [scanned]);

  // While the member reads that the code was the wrong one, it is still in view.
  const onCode = (text: string) => isOpen('Alert') || setScanned(text);

  return (
    <ScrollView
      contentContainerStyle={[
        styles.page,
        { paddingBottom: insets.bottom + spacing.screenPadding },
      ]}
    >
      <Title center accessibilityRole="header">
        Scan to pay your bill
      </Title>
      <Label center opacity={0.7} style={styles.text}>
        Tell your server you're paying with Savora and need to scan a QR code on the point of sale
        to pay.
      </Label>
      <View style={[styles.viewfinder, { backgroundColor: tileAccent }]}>
        {isActive && <Viewfinder color={scanned ? accentColor : fontColor} onCode={onCode} />}
      </View>
      <Button
        label="Or enter check number manually"
        rightIcon={<RightArrowIcon width={16} height={16} fill={fontColor} />}
        color={borderColor}
        onPress={() => goToPage('TicketSelector')}
        textStyle={[styles.manually, { color: fontColor }]}
      />
    </ScrollView>
  );
}

function Viewfinder({ color, onCode }: { color: string; onCode: (text: string) => void }) {
  const [isAllowed, setAllowed] = useState<boolean>();
  const { timestamp } = useAppStateStore();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the member may be back from the settings.
  useEffect(() => void camera.isAllowed().then(setAllowed), [timestamp]);

  async function enableCamera() {
    if (await camera.requestPermission()) setAllowed(true);
    else await camera.openSettings().catch(() => {});
  }

  if (isAllowed === undefined) return null;
  const icon = (
    <View style={styles.icon}>
      <QRCodeIcon width={120} height={120} fill={color} />
    </View>
  );
  return isAllowed ? (
    <>
      <camera.CodeScanner onCode={onCode} style={StyleSheet.absoluteFill} />
      {icon}
    </>
  ) : (
    <>
      {SCREEN_HEIGHT > 660 && icon}
      <Button label="Enable Camera" color="green" onPress={enableCamera} style={styles.enable} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: spacing.screenPadding, padding: spacing.screenPadding, paddingTop: 28 },
  text: { marginBottom: 8, paddingHorizontal: 8, lineHeight: ResponsiveSize(22) },
  viewfinder: {
    flex: 1,
    minHeight: 0.4 * SCREEN_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    overflow: 'hidden',
  },
  icon: { opacity: 0.7 },
  enable: { position: 'absolute', bottom: 24, width: '80%' },
  manually: { marginRight: 8, fontSize: ResponsiveSize(16), opacity: 0.7 },
});
