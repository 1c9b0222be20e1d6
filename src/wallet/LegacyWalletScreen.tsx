import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavigationRef } from '@/core/navigation';
import { isVynGroup } from '@/domain/catalog/isVynGroup';
import type { BrandGroup } from '@/domain/entities';
import { startHeartbeat } from '@/domain/heartbeat';
import {
  getAvailableOffers,
  getCashBalance,
  getExploreableBrandCount,
  getProjectAccounts,
  useIsWalletKnown,
  useSettings,
} from '@/domain/storeHooks';
import { GroupTile } from '@/gifting/send/GroupTile';
import { HeaderList } from '@/headers/HeaderList';
import { openExplore } from '@/shell/openExplore';
import type { ScreenProps, WalletRoutes } from '@/shell/routes';
import { useNavigation } from '@/shell/useNavigation';
import { FirstLoad } from '@/ui/feedback/FirstLoad';
import { GlobeIcon } from '@/ui/icons';
import { spacing, useTheme } from '@/ui/theme';
import { Notification } from '@/ui/tiles/Notification';
import { UniversalTile } from '@/ui/tiles/UniversalTile';
import { getLatestNotification } from './notices/getLatestNotification';
import { useNoCardDetection } from './notices/useNoCardDetection';
import { AnnouncementTile } from './tiles/AnnouncementTile';
import { CreditBackBalanceTile } from './tiles/CreditBackBalanceTile';
import { EmptyWallet } from './tiles/EmptyWallet';

/** The wallet as a tab of its own: a card for each restaurant group. */
export function LegacyWalletScreen({ navigation }: ScreenProps<WalletRoutes, 'Wallet'>) {
  const { backgroundColor } = useTheme();
  const { country } = useSettings();
  const isKnown = useIsWalletKnown();
  const groups = getProjectAccounts();
  const offers = getAvailableOffers(false, false);
  const hasCash = getCashBalance() > 0;
  const banner = getLatestNotification();
  useNoCardDetection();

  const isEmpty = groups.length === 0 && offers.length === 0 && country !== 'US';
  const invitesToExplore = !hasCash && groups.length > 0 && getExploreableBrandCount() > 0;

  const blocks = (
    <>
      {banner && <Notification key={banner.title} {...banner} />}
      <View style={styles.tiles}>
        {country === 'NZL' && <HelpAnnouncement />}
        <CreditBackBalanceTile style={styles.below} />
        {country === 'US' && (
          <UniversalTile
            includeOffers={false}
            onPress={() => navigation.navigate('PassMarketing')}
            style={styles.below}
          />
        )}
      </View>
    </>
  );

  const holdings = isEmpty ? <EmptyWallet showRedeemGiftLink /> : blocks;

  return (
    <HeaderList
      screenId="wallet"
      data={groups}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <WalletGroup group={item} isOnlyGroup={groups.length === 1} />}
      initialNumToRender={3}
      maxToRenderPerBatch={3}
      windowSize={3}
      ListHeaderComponent={
        <View style={[{ backgroundColor }, banner && styles.aboveBanner]}>
          {isKnown ? holdings : <FirstLoad load={startHeartbeat} />}
        </View>
      }
      ListFooterComponentStyle={styles.below}
      ListFooterComponent={
        invitesToExplore ? (
          <Notification
            type="link"
            icon={<GlobeIcon fill="white" />}
            title="Discover new House Accounts"
            description="Explore restaurants near you"
            dismissable={false}
            onPress={openExplore}
          />
        ) : null
      }
    />
  );
}

type WalletGroupProps = { group: BrandGroup; isOnlyGroup: boolean };

/** A low balance at the only group is told by the banner. */
const WalletGroup = memo(function WalletGroup({ group, isOnlyGroup }: WalletGroupProps) {
  const navigation = useNavigation();
  const brandId = group.brands.length === 1 ? group.brands[0]?.slug : undefined;
  return (
    <GroupTile
      group={group}
      includeOffers={false}
      showLocations={isVynGroup(group)}
      showCreditNotification={!isOnlyGroup}
      onPress={() => navigation.navigate('GroupDetail', { groupId: group.id, brandId })}
      style={[styles.below, styles.group]}
    />
  );
});

function HelpAnnouncement() {
  const navigation = useNavigation();
  const params = {
    previous_screen: 'Home',
    issue: 'Location refuses to accept Savora',
    onBack: reopenApp,
  };
  return (
    <AnnouncementTile
      expand
      image={require('@/assets/images/card-machine.jpg')}
      announcementLabel="Need Help?"
      title={'Having an issue redeeming\nat a vender?'}
      description="Let us know so we can reach out!"
      onPress={() => navigation.navigate('HelpCenter', { screen: 'ReportIssue', params })}
      style={styles.below}
    />
  );
}

/** Its answer keeps the form from going back by itself as well. */
function reopenApp() {
  NavigationRef.current?.reset({ routes: [{ name: 'App' }] });
  return true;
}

const styles = StyleSheet.create({
  aboveBanner: { paddingTop: spacing.screenPadding },
  tiles: { paddingHorizontal: spacing.screenPadding },
  below: { marginTop: spacing.screenPadding },
  group: { marginHorizontal: spacing.screenPadding },
});
