import { StyleSheet, View } from 'react-native';
import { now } from '@/core/clock';
import { AvailableRewardsBadge, BonusRewardTileBadge } from '@/rewards/challenges/BonusRewardBadge';
import { TileGradient } from '@/rewards/challenges/ChallengeTile';
import { AlertActions } from '@/rewards/offers/alert/OfferAlert';
import { AlertDismissButton, AlertDismissText } from '@/ui/alert/alertCard';
import { useToast } from '@/ui/feedback/toast';
import { Image } from '@/ui/Image';
import { GiftIcon, LowBalanceIcon, NetworkIcon, NotificationBell, WalletIcon } from '@/ui/icons';
import { useTheme } from '@/ui/theme';
import { ActionTile } from '@/ui/tiles/ActionTile';
import { BonusAvailableTile } from '@/ui/tiles/BonusAvailableTile';
import { Notification } from '@/ui/tiles/Notification';
import { OfferDuration } from '@/ui/tiles/OfferDuration';
import { RewardsStar } from '@/ui/tiles/RewardsStar';
import { Bold, Label } from '@/ui/typography';
import { CodeCopy } from '@/wallet/history/receipt/codeCopy';
import { Caption, Section } from '../frame';

const DAY = 86_400_000;

export function Tiles() {
  const { tileAccent, black, green } = useTheme();
  const { showToast } = useToast();
  const press = () => showToast('Pressed');
  return (
    <>
      <Section title="Banners" wide>
        <Notification
          type="offer"
          icon={<LowBalanceIcon fill="white" />}
          title="Your balance is low"
          description={['Only ', <Bold key="amount">$4.20</Bold>, ' left']}
          onPress={press}
        />
        <Notification
          type="error"
          dismissable={false}
          icon={<NetworkIcon fill="white" />}
          title="No connection"
          description="Some things may be out of date"
          onPress={press}
        />
        <Notification
          type="warning"
          dismissable={false}
          icon={<WalletIcon fill={black} />}
          title="Add a card"
          description="You need one to pay"
        />
        <Notification
          type="link"
          dismissable={false}
          icon={<GiftIcon fill="white" />}
          title="Send a gift to a friend who likes to eat out"
          description="It takes a minute, and they can use it at any of our restaurants"
          onPress={press}
        />
        <Notification description="Without a title or an icon" />
      </Section>
      <Section title="Action tiles">
        <ActionTile
          type="tile"
          icon={<GiftIcon fill={green} />}
          iconTint={tileAccent}
          title="Purchase a new gift to send"
          description="Get a bonus to keep or include"
          onPress={press}
        />
        <ActionTile
          type="link"
          icon={<NotificationBell />}
          iconTint="transparent"
          title="Be the first to hear of new offers"
          description="We tell you when a restaurant near you has something for you, and never more than once a week."
          onPress={press}
        />
        <ActionTile
          type="warning"
          icon={<WalletIcon fill={black} />}
          title="Your plan could not be renewed"
          description="Change the card"
          onPress={press}
        />
      </Section>
      <Section title="Rewards" wide>
        <BonusAvailableTile />
        <View style={styles.row}>
          <RewardsStar />
          <RewardsStar size={18} />
          <RewardsStar width={53} height={53} fill={green} />
        </View>
      </Section>
      <Section title="Badges of rewards, and the shade over a tile’s picture">
        <BonusRewardTileBadge />
        <AvailableRewardsBadge />
        <View style={styles.picture}>
          <Image
            source={require('@/assets/images/happy-restaurant.jpg')}
            style={StyleSheet.absoluteFill}
          />
          <TileGradient />
        </View>
      </Section>
      <Section title="A code to copy, and the foot of an offer’s alert">
        <CodeCopy code="K7Q2-94XD" />
        <AlertActions>
          <AlertDismissButton onPress={press}>
            <AlertDismissText>Close</AlertDismissText>
          </AlertDismissButton>
        </AlertActions>
      </Section>
      <Section title="How long an offer lasts">
        {[0, DAY, 9 * DAY].map((time) => (
          <Label key={time}>
            Offer expires <OfferDuration date={now() + time} />
          </Label>
        ))}
        <Caption text="An unreadable date" />
        <Label>
          Offer expires <OfferDuration date="?" />
        </Label>
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, marginHorizontal: 16 },
  picture: { height: 120 },
});
