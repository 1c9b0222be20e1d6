import { StyleSheet, View, type ViewProps } from 'react-native';
import { useSettings } from '@/domain/storeHooks';
import { HistoryHeaderButton } from '@/headers/historyButtons';
import { IconButton } from '@/ui/buttons/IconButton';
import { ThickArrowIcon } from '@/ui/icons';
import { spacing, useTheme } from '@/ui/theme';
import { CardTitle } from '@/ui/typography';

type WalletScreenHeaderProps = ViewProps & {
  title: string;
  goBack: () => void;
  /** Of the history button. */
  showBackground?: boolean;
  centerTitle?: boolean;
  backTestID?: string;
};

export function WalletScreenHeader({
  title,
  goBack,
  showBackground,
  centerTitle = false,
  backTestID,
  style,
  ...bar
}: WalletScreenHeaderProps) {
  const { tileColor, fontColor, insets } = useTheme();
  const { country } = useSettings();
  return (
    <View
      {...bar}
      style={[styles.bar, { paddingTop: insets.top + 8, backgroundColor: tileColor }, style]}
    >
      <View style={centerTitle && styles.end}>
        <IconButton
          testID={backTestID}
          accessibilityLabel="Go Back"
          size={24}
          hitSlop={{ top: 30, left: 30, right: 30, bottom: 20 }}
          onPress={() => goBack()}
        >
          <ThickArrowIcon fill={fontColor} />
        </IconButton>
      </View>
      <CardTitle
        accessibilityRole="header"
        numberOfLines={1}
        center={centerTitle}
        style={[styles.title, !centerTitle && styles.besideArrow]}
      >
        {title}
      </CardTitle>
      <View style={styles.end}>
        {country === 'US' && <HistoryHeaderButton showBackground={showBackground} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing.screenPadding,
    paddingBottom: 8,
  },
  // Both ends are equally wide, so that a centred title stands in the middle of the screen.
  end: { width: 48, height: 48, justifyContent: 'center' },
  title: { flex: 1, pointerEvents: 'none' },
  besideArrow: { marginLeft: 22 },
});
