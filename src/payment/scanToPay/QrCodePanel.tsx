import { StyleSheet, View } from 'react-native';
import { hexWithOpacity } from '@/core/colors';
import { Spinner } from '@/ui/feedback/Spinner';
import { PaymentTabletIcon, QRCodeIcon } from '@/ui/icons';
import { QrCode } from '@/ui/QrCode';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { Label } from '@/ui/typography';

type QrCodePanelProps = {
  hasCard: boolean;
  hasMode: boolean;
  /** Absent while it is being made. */
  code?: string;
};

/** The code that the register scans, or what is still missing for it. */
export function QrCodePanel({ hasCard, hasMode, code }: QrCodePanelProps) {
  const { yellow, white, black, tileAccent, fontColor } = useTheme();
  const isReady = hasCard && hasMode;
  return (
    <View style={[styles.frame, hasCard && { backgroundColor: yellow }]}>
      <View style={[styles.inner, { backgroundColor: isReady ? white : tileAccent }]}>
        {!isReady && (
          <>
            <QRCodeIcon width={72} height={69} fill={hexWithOpacity(fontColor, 0.5)} />
            <Label center style={styles.hint}>
              Add a payment method below to generate your QR code.
            </Label>
          </>
        )}
        {isReady && code && (
          <QrCode
            value={code}
            size={200}
            margin={spacing.screenPadding}
            accessibilityLabel="Your QR code"
          />
        )}
        {isReady && !code && (
          <>
            <Spinner color={black} />
            <Label color={black}>Generating QR Code</Label>
          </>
        )}
      </View>
      {hasCard && (
        <View style={styles.caption}>
          <PaymentTabletIcon fill={black} />
          <Label color={black} style={styles.captionText}>
            Scan & tip on the store's register
          </Label>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { padding: 4, borderRadius: 20 },
  inner: {
    height: 252,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.small,
    borderRadius: 16,
  },
  hint: { maxWidth: 240, lineHeight: 22 },
  caption: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingTop: 12,
    paddingBottom: 8,
  },
  captionText: { flexShrink: 1, fontFamily: fonts.bold },
});
