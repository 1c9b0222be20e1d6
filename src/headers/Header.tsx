import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { useUser } from '@/domain/member/useUser';
import { useSettings } from '@/domain/storeHooks';
import { useCashRates } from '@/domain/wallet/creditBack';
import { useNavigation } from '@/shell/useNavigation';
import { showDrawerIndicator } from '@/store/settingsSlice';
import { useAppDispatch } from '@/store/store';
import { Target } from '@/store/target';
import { useBranding } from '@/ui/enterprises/appConfig';
import { MenuIcon } from '@/ui/icons/things';
import { Touchable } from '@/ui/Touchable';
import { fonts, useTheme } from '@/ui/theme';
import { BlockTitle, InfoText } from '@/ui/typography';

export type HeaderProps = ViewProps & {
  /** The greeting, unless the screen has a title of its own. */
  title?: string;
  subtitle?: string;
  /** At the right end. */
  rightContent?: ReactNode;
};

/** The head of a tab's screen, with the way to the drawer. */
export function Header({ title, subtitle, rightContent, style, ...view }: HeaderProps) {
  const user = useUser();
  const earnings = useEarningsLine();
  return (
    <View accessible={false} {...view} style={[styles.header, style]}>
      <DrawerButton />
      <View style={styles.titles}>
        <BlockTitle
          accessibilityRole="header"
          numberOfLines={1}
          adjustsFontSizeToFit
          style={styles.title}
        >
          {title ?? `Welcome, ${user?.firstName ?? ''}`}
        </BlockTitle>
        <InfoText>{subtitle ?? earnings}</InfoText>
      </View>
      {rightContent}
    </View>
  );
}

export function DrawerButton({ label }: { label?: string }) {
  const { tileAccent, fontColor } = useTheme();
  const { appName } = useBranding();
  const settings = useSettings();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { log } = useTracking();
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={label ?? `Open ${appName} app settings drawer`}
      activeOpacity={0.85}
      onPress={() => {
        log('open_hamburger_menu');
        navigation.toggleDrawer();
        if (settings.showDrawerIndicator) dispatch(showDrawerIndicator(false));
      }}
      style={[styles.menu, { backgroundColor: tileAccent }]}
    >
      <MenuIcon fill={fontColor} />
    </Touchable>
  );
}

function useEarningsLine(): string {
  const { currentPlan, variableRateSupported } = useCashRates();
  if (Target.current === 'tolvo') return 'Eat, save, repeat';
  if (!currentPlan?.isValid) return 'Discover, earn and dine';
  return variableRateSupported
    ? 'You’re earning up to 25% back'
    : `You're earning ${currentPlan.creditBackPercentLabel}% back`;
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center' },
  menu: {
    width: 48,
    height: 48,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  titles: { flex: 1, marginHorizontal: 12 },
  title: { fontFamily: fonts.bold, lineHeight: 28 },
});
