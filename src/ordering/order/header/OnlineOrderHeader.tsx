import { StyleSheet, View, type ViewProps } from 'react-native';
import { useDebounce } from '@/core/hooks/useDebounce';
import { BackButton } from '@/ui/buttons/BackButton';
import { StatusBar } from '@/ui/StatusBar';
import { spacing, useTheme } from '@/ui/theme';
import { Title } from '@/ui/typography';

/** Below the status bar. */
export const ORDER_HEADER_HEIGHT = 70;

type OnlineOrderHeaderProps = { title: string; goBack: () => void };

export function OnlineOrderHeader({ title, goBack }: OnlineOrderHeaderProps) {
  const { fontColor } = useTheme();
  const goBackOnce = useDebounce(() => goBack(), 500);
  return (
    <FullScreenHeader>
      <BackButton
        testID="reviewBackButton"
        labelColor={fontColor}
        onPress={goBackOnce}
        style={styles.back}
      />
      <Title accessibilityRole="header" numberOfLines={1} style={styles.title}>
        {title}
      </Title>
    </FullScreenHeader>
  );
}

/** Placed below the status bar, it reaches up behind it. */
export function FullScreenHeader({ style, children, ...view }: ViewProps) {
  const { insets, tileColor, tileAction, statusBarStyle } = useTheme();
  const own = {
    height: ORDER_HEADER_HEIGHT + insets.top,
    marginTop: -insets.top,
    paddingTop: insets.top,
    backgroundColor: tileColor,
    borderBottomColor: tileAction,
  };
  return (
    <View {...view} style={[styles.bar, own, style]}>
      <StatusBar barStyle={statusBarStyle} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    paddingRight: spacing.screenPadding,
    borderBottomWidth: 2,
  },
  back: { alignSelf: 'center', backgroundColor: 'transparent' },
  title: { flex: 1 },
});
