import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import { ChevronLeftIcon } from '@/ui/icons/arrows';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Heading } from '@/ui/typography';

type HeaderProps = Pick<NativeStackHeaderProps, 'navigation' | 'options'>;

export function UserProfileHeader({ navigation, options }: HeaderProps) {
  const { backgroundColor, fontColor, insets } = useTheme();
  return (
    <View style={[styles.header, { backgroundColor, height: 36 + Math.max(insets.top, 12) }]}>
      {navigation.canGoBack() && (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="Back"
          onPress={navigation.goBack}
          style={styles.back}
        >
          <ChevronLeftIcon fill={fontColor} height={16} />
        </Touchable>
      )}
      {Boolean(options.title) && (
        <Heading accessibilityRole="header" style={styles.title}>
          {options.title}
        </Heading>
      )}
    </View>
  );
}

export const renderUserProfileHeader = (header: NativeStackHeaderProps) => (
  <UserProfileHeader {...header} />
);

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingHorizontal: spacing.screenPadding,
    paddingBottom: 6,
  },
  back: { height: 32, minWidth: 24, justifyContent: 'center', marginRight: 9 },
  title: { height: 30, fontSize: ResponsiveSize(20), lineHeight: 26 },
});
