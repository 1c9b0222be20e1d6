import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { StackActions } from '@react-navigation/native';
import type { ComponentType } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isColorLight } from '@/core/colors';
import { useTracking } from '@/core/events/tracking';
import { useSettings } from '@/domain/storeHooks';
import { scrollAttachedListToTop, TabEventEmitter, useTabBarHeight } from '@/shell/tabBar';
import { useFeature } from '@/store/features';
import { Button } from '@/ui/buttons/Button';
import type { IconProps } from '@/ui/icons/drawing';
import { HeartIcon } from '@/ui/icons/marks';
import { RecieptIcon, WalletIcon } from '@/ui/icons/money';
import { GlobeIcon } from '@/ui/icons/places';
import { useModal } from '@/ui/modals/useModal';
import { Touchable } from '@/ui/Touchable';
import { useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { RewardsStar } from '@/ui/tiles/RewardsStar';
import { BaseText } from '@/ui/typography';
import { ExploreIcon } from './icons';
import { useRewardsBadge } from './rewardsBadge';
import { type TabButton, type TabName, tabButtons, tabOf } from './tabPlan';

/** Floats over the screens: their content keeps clear of it with `useTabBarHeight`. */
export function NavigatorTabBar({ navigation, descriptors, state }: BottomTabBarProps) {
  const theme = useTheme();
  const height = useTabBarHeight();
  const features = useFeature();
  const { country } = useSettings();
  const { openModal } = useModal();
  const { log } = useTracking();
  const hasReward = useRewardsBadge();
  const { leading, trailing } = tabButtons(features, country);
  const focused = state.routes[state.index];
  const ownStyle = focused && descriptors[focused.key]?.options.tabBarStyle;

  const draw = (button: TabButton) => (
    <TabBarButton
      key={button.routeName}
      {...{ ...button, navigation, state }}
      icon={icons[button.routeName]}
      onPress={button.opensMap ? () => openModal('Map') : undefined}
      showBadge={button.routeName === 'Rewards' && hasReward}
      badgeColor={theme.red}
    />
  );

  return (
    <View
      style={[
        styles.bar,
        {
          height,
          paddingBottom: Math.max(theme.insets.bottom, 10),
          backgroundColor: theme.tileColor,
          borderColor: theme.borderColor,
        },
        ownStyle as StyleProp<ViewStyle>,
      ]}
    >
      {/* A list of tabs may hold nothing else, so there is one on each side of the button. */}
      <View role="tablist" style={styles.tabs}>
        {leading.map(draw)}
      </View>
      <Button
        rounded
        label="PAY"
        color={theme.accentColor}
        textStyle={{ color: isColorLight(theme.accentColor) ? 'black' : 'white' }}
        style={styles.pay}
        onPress={() => {
          log('click_pay_button');
          openModal('Pay');
        }}
      />
      <View role="tablist" style={styles.tabs}>
        {trailing.map(draw)}
      </View>
    </View>
  );
}

const icons: Partial<Record<TabName, ComponentType<IconProps>>> = {
  Discovery: ExploreIcon,
  Wallet: WalletIcon,
  Explore: GlobeIcon,
  Gifting: HeartIcon,
  Rewards: RewardsStar,
  History: RecieptIcon,
};

type TabBarButtonProps = Pick<BottomTabBarProps, 'navigation' | 'state'> &
  Pick<TabButton, 'label' | 'routeName'> & {
    icon?: ComponentType<IconProps>;
    /** In place of all that a press does otherwise. */
    onPress?: () => void;
    showBadge?: boolean;
    badgeColor?: string;
  };

function TabBarButton({
  label,
  routeName,
  icon: Icon,
  onPress,
  showBadge,
  badgeColor,
  navigation,
  state,
}: TabBarButtonProps) {
  const { type, accentColor, tileColor } = useTheme();
  const focused = state.routes[state.index];
  const tab = tabOf(routeName, state.routeNames);
  const isFocused = focused?.name === tab;
  const inner = focused?.state;
  const hasWayBack = inner?.type === 'stack' && Boolean(inner.index);
  // A wallet without a tab of its own lies above the first screen of another.
  const liesAbove = routeName === 'Wallet' && tab !== routeName;
  const isShown = isFocused && (!liesAbove || hasWayBack);

  const press = () => {
    TabEventEmitter.sendEvent(routeName, focused?.name ?? '');
    if (!isShown)
      navigation.navigate(tab, liesAbove ? { screen: routeName, initial: false } : undefined);
    else if (hasWayBack) navigation.dispatch({ ...StackActions.pop(), target: inner.key });
    else scrollAttachedListToTop();
  };

  return (
    <Touchable
      role="tab"
      aria-selected={isFocused}
      aria-label={label ?? routeName}
      onPress={onPress ?? press}
      style={styles.button}
    >
      <View style={styles.icon}>
        {Icon && (
          <Icon
            width={24}
            height={24}
            fill={isFocused ? accentColor : type === 'light' ? '#C3C3C3' : '#5E5F84'}
          />
        )}
        {showBadge && (
          <View style={[styles.badge, { backgroundColor: badgeColor, borderColor: tileColor }]} />
        )}
      </View>
      <BaseText
        numberOfLines={1}
        adjustsFontSizeToFit
        color={isFocused ? 'fontColor' : 'secondaryTextColor'}
        style={styles.label}
      >
        {label ?? routeName}
      </BaseText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tabs: { display: 'contents' },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    borderTopWidth: 1,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    boxShadow: '0 -4px 16px rgba(0, 0, 0, 0.08)',
  },
  pay: { minWidth: 84, paddingVertical: 0 },
  button: { width: 48, alignItems: 'center' },
  icon: { height: 24, justifyContent: 'center' },
  label: { marginTop: 6, fontSize: ResponsiveSize(12), textAlign: 'center' },
  badge: {
    position: 'absolute',
    top: -2,
    right: -2,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 2,
  },
});
