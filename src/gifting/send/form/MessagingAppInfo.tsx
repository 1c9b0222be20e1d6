import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/ui/buttons/IconButton';
import { CrossIcon } from '@/ui/icons';
import { type Glyph, icon } from '@/ui/icons/drawing';
import { spacing, useTheme } from '@/ui/theme';
import { InfoText } from '@/ui/typography';

const mark = (glyph: Glyph) => icon({ size: [24, 24], weight: 1.7, ...glyph });

const logos = {
  WhatsApp: mark({
    lines: 'M3 21l1.4-4.6A9 9 0 1 1 7.7 19.7z',
    solid:
      'M9 7.3l1.5 2.7-.9 1.2q1 2.1 3.2 3.2l1.2-.9 2.7 1.5q-.6 2.2-3 1.7-5-1.4-6.4-6.4-.5-2.4 1.7-3z',
  }),
  Telegram: mark({
    lines: 'M21.5 4 2.5 11.5l5.5 2L10 20l3-3.5 5 3.5zM8 13.5l9-5.5-6.5 6.7 2.5 1.8',
  }),
  Instagram: mark({
    lines:
      'M8 3h8a5 5 0 0 1 5 5v8a5 5 0 0 1-5 5H8a5 5 0 0 1-5-5V8a5 5 0 0 1 5-5zM8 12a4 4 0 1 1 8 0 4 4 0 0 1-8 0zM17.2 6.7v.2',
  }),
  'Facebook Messenger': mark({
    lines: 'M5.7 18.2A9 8.7 0 1 1 9 20l-3.3 1.5zM7.5 14l3.2-4 2.8 3.5 3.2-4',
  }),
  Snapchat: mark({
    lines:
      'M12 3c3.2 0 5 2.4 5 5.5V11l2.3-.4-2 2c.7 2 2.2 3.4 4.2 4l-2.7 1-.5 1.4c-3-.5-3.5 2-6.3 2s-3.3-2.5-6.3-2l-.5-1.4-2.7-1c2-.6 3.5-2 4.2-4l-2-2L7 11V8.5C7 5.4 8.8 3 12 3z',
  }),
};

export function MessagingAppInfo({ onClose }: { onClose: () => void }) {
  const { tileAction, fontColor } = useTheme();
  return (
    <View style={[styles.box, { backgroundColor: tileAction }]}>
      <View accessible role="img" aria-label={Object.keys(logos).join(', ')} style={styles.logos}>
        {Object.entries(logos).map(([name, Logo]) => (
          <Logo key={name} fill={fontColor} />
        ))}
      </View>
      <InfoText center style={styles.text}>
        You can choose the messaging app after the payment.
      </InfoText>
      <IconButton
        accessibilityLabel="Close note"
        size={12}
        hitSlop={10}
        onPress={onClose}
        style={styles.cross}
      >
        <CrossIcon width={12} height={12} fill={fontColor} />
      </IconButton>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 10, padding: spacing.screenPadding, borderRadius: 12 },
  logos: { flexDirection: 'row', gap: 16 },
  text: { lineHeight: 20 },
  cross: { position: 'absolute', top: 12, right: 12 },
});
