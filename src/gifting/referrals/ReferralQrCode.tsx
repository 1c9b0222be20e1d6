import { QrCode } from '@/ui/QrCode';
import { useTheme } from '@/ui/theme';

export function ReferralQrCode({ link }: { link: string }) {
  const { type, tileAccent } = useTheme();
  return (
    <QrCode
      value={link}
      size={160}
      margin={14}
      color={type === 'dark' ? tileAccent : 'black'}
      accessibilityLabel="QR code of your referral link"
    />
  );
}
