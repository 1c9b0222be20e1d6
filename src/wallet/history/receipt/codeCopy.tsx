import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { copyLink } from '@/shell/sharing';
import { CopyIcon } from '@/ui/icons/things';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { Heading, Title } from '@/ui/typography';
import { RoundButton, type RoundButtonProps } from './RoundButton';

const copyCode = (code: string) => copyLink(code, 'notificationSuccess');

/** A code under its heading. A press on it copies it. */
export function CodeCopy({ code, style, ...view }: ViewProps & { code: string }) {
  const { tileAccent, fontColor } = useTheme();
  return (
    <View {...view} style={[styles.block, style]}>
      <Heading center>Code</Heading>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={`Copy code ${code}`}
        onPress={() => copyCode(code)}
        style={[styles.pill, { backgroundColor: tileAccent }]}
      >
        <Title numberOfLines={1} adjustsFontSizeToFit style={styles.code}>
          {code}
        </Title>
        <CopyIcon width={20} height={20} fill={fontColor} />
      </Touchable>
    </View>
  );
}

export function CodeCopyButton({ code, ...button }: Partial<RoundButtonProps> & { code: string }) {
  const { log } = useTracking();
  return (
    <RoundButton
      icon={CopyIcon}
      accessibilityLabel="Copy code"
      onPress={() => {
        log('click_copy_code');
        copyCode(code);
      }}
      {...button}
    />
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 12 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    maxWidth: '100%',
    paddingVertical: 14,
    paddingHorizontal: 20,
    borderRadius: 30,
  },
  code: { flexShrink: 1 },
});
