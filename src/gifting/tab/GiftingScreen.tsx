import type { ComponentType, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { colors } from '@/core/colors';
import { useTracking } from '@/core/events/tracking';
import { formatCurrency } from '@/core/money';
import { advertisedLocationsCount, totalLocationCount } from '@/domain/labels';
import { useSelector } from '@/domain/selectors';
import { getTotalBalance, useSettings } from '@/domain/storeHooks';
import { canClaimOfferSelector } from '@/domain/wallet/walletSelectors';
import { StickyOrderNotification } from '@/headers/banners/StickyOrderNotification';
import { Header } from '@/headers/Header';
import { HistoryHeaderButton } from '@/headers/historyButtons';
import { useTabBarHeight } from '@/shell/tabBar';
import { useNavigation } from '@/shell/useNavigation';
import { Concealable } from '@/ui/Concealable';
import { ChevronRightIcon, GiftIcon, GiveIcon, type IconProps, MailGiftIcon } from '@/ui/icons';
import { useModal, useOpenModals } from '@/ui/modals/useModal';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { ActionTile } from '@/ui/tiles/ActionTile';
import { useScreenFocusTracking } from '@/ui/tracking';
import { BlockIntro, BlockTitle, ExtraBold, Heading, InfoText } from '@/ui/typography';
import { useReferralDetails } from '../referrals/referralDetails';
import { ClaimBlock } from './ClaimBlock';

/** Where a member claims a code, sends a gift or invites a friend. */
export function GiftingScreen() {
  const { backgroundColor, tileColor, borderColor } = useTheme();
  const isInUS = useSettings().country === 'US';
  const canClaimOffer = useSelector(canClaimOfferSelector);
  const isCovered = useOpenModals().length > 0;
  const paddingBottom = useTabBarHeight() + 24;
  useScreenFocusTracking('visit_gifting_screen');

  return (
    <Concealable hidden={isCovered} style={[styles.fill, { backgroundColor }]}>
      <StickyOrderNotification />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ paddingBottom }}>
        <Header
          title="Gifting"
          subtitle={
            canClaimOffer
              ? 'Share your balance, send a gift,\nor claim an offer'
              : 'Share your balance, or send a gift'
          }
          rightContent={isInUS && <HistoryHeaderButton />}
          style={[styles.header, { backgroundColor: tileColor, borderColor }]}
        />
        <View style={styles.blocks}>
          <ClaimBlock canClaimOffer={canClaimOffer} isCovered={isCovered} />
          <SendBlock isInUS={isInUS} />
          {isInUS && <FAQRow />}
        </View>
      </ScrollView>
    </Concealable>
  );
}

function SendBlock({ isInUS }: { isInUS: boolean }) {
  const navigation = useNavigation();
  const { openModal } = useModal();
  const { tagLine } = useReferralDetails();
  const balance = getTotalBalance(false);
  const locations = isInUS ? advertisedLocationsCount() : totalLocationCount();
  return (
    <View>
      <BlockTitle accessibilityRole="header">Send a gift</BlockTitle>
      <BlockIntro color="secondaryTextColor">
        Share from your existing balance or purchase a new gift to send to friends and family.
      </BlockIntro>
      <View style={styles.tiles}>
        {balance.value > 0 && (
          <LinkTile
            Icon={GiveIcon}
            title="Gift your balance"
            event="click_to_share_balance"
            onPress={() => openModal('SendGift', { initialGiftType: 'existing' })}
            description={
              <InfoText>
                <ExtraBold>{formatCurrency(balance)}</ExtraBold> available to gift
              </InfoText>
            }
          />
        )}
        <LinkTile
          Icon={MailGiftIcon}
          title="Purchase a gift to send"
          event="click_to_purchase_a_gift"
          onPress={() =>
            openModal('SendGift', { initialGiftType: 'purchase', allowTypeSelection: !isInUS })
          }
          description={`Redeemable at ${locations}+ locations through the Savora app!`}
        />
        {isInUS && (
          <LinkTile
            Icon={GiftIcon}
            title="Refer & Earn"
            event="click_to_refer"
            onPress={() => navigation.navigate('Referrals')}
            description={tagLine}
          />
        )}
      </View>
    </View>
  );
}

type LinkTileProps = {
  Icon: ComponentType<IconProps>;
  title: string;
  event: string;
  onPress: () => void;
  description: ReactNode;
};

function LinkTile({ Icon, title, event, onPress, description }: LinkTileProps) {
  const { tileAccent } = useTheme();
  const { log } = useTracking();
  return (
    <ActionTile
      type="link"
      icon={<Icon width={24} height={24} fill={colors.green} />}
      iconTint={tileAccent}
      title={title}
      description={description}
      onPress={() => {
        log(event);
        onPress();
      }}
    />
  );
}

function FAQRow() {
  const { fontColor, separatorColor } = useTheme();
  const navigation = useNavigation();
  const { log } = useTracking();
  return (
    <Touchable
      accessibilityRole="button"
      onPress={() => {
        log('click_gifting_faq');
        navigation.navigate('GiftingFAQ');
      }}
      style={[styles.faq, { borderColor: separatorColor }]}
    >
      <Heading>Gifting FAQs</Heading>
      <ChevronRightIcon height={13} fill={fontColor} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { padding: spacing.screenPadding, borderBottomWidth: 1 },
  blocks: { gap: 28, paddingTop: 24, paddingHorizontal: spacing.screenPadding },
  tiles: { gap: spacing.small },
  faq: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 20,
    paddingRight: spacing.screenPadding,
    borderTopWidth: 1,
  },
});
