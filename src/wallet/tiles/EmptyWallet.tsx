import type { ComponentProps } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { getExploreableBrandCount } from '@/domain/storeHooks';
import { DiningIllustration } from '@/illustrations/Dining';
import { openExplore } from '@/shell/openExplore';
import { useNavigationRef } from '@/shell/useNavigation';
import { Button, type ButtonProps } from '@/ui/buttons/Button';
import { useModal } from '@/ui/modals/useModal';
import { Touchable } from '@/ui/Touchable';
import { fonts, SCREEN_WIDTH, useTheme } from '@/ui/theme';
import { Label, SectionTitle, type TextProps } from '@/ui/typography';

type EmptyWalletProps = ViewProps & { showRedeemGiftLink?: boolean };

/** Invites a member without any balance to start one. */
export function EmptyWallet({ showRedeemGiftLink, ...view }: EmptyWalletProps) {
  const { type, backgroundColor } = useTheme();
  const navigation = useNavigationRef();
  const { openModal } = useModal();

  function explore() {
    if (getExploreableBrandCount() > 0) openExplore();
    else openModal('Map');
  }

  return (
    <EmptyWalletContainer {...view}>
      <DiningIllustration type={type} fill={backgroundColor} width={PICTURE} height={PICTURE} />
      <EmptyWalletTitle>Regulars deserve Rewards</EmptyWalletTitle>
      <EmptyWalletLabel>
        Start a House Account at a venue near you to get a bonus and other perks.
      </EmptyWalletLabel>
      {showRedeemGiftLink && (
        <GiftButton onPress={() => navigation.current?.navigate('Gifting')}>
          <GiftQuestionLabel>
            Have a gift code?<GiftButtonLabel> Tap here</GiftButtonLabel>
          </GiftQuestionLabel>
        </GiftButton>
      )}
      <ExploreButton label="Explore House Accounts" onPress={explore} />
    </EmptyWalletContainer>
  );
}

const EmptyWalletContainer = (view: ViewProps) => (
  <View {...view} style={[styles.column, view.style]} />
);

const EmptyWalletTitle = (text: TextProps) => (
  <SectionTitle center accessibilityRole="header" {...text} />
);

const EmptyWalletLabel = (text: TextProps) => (
  <Label center color="secondaryTextColor" {...text} style={styles.text} />
);

const GiftButton = (touchable: ComponentProps<typeof Touchable>) => (
  <Touchable accessibilityRole="button" hitSlop={20} {...touchable} style={styles.gift} />
);

const GiftQuestionLabel = (text: TextProps) => <Label center {...text} />;

const GiftButtonLabel = (text: TextProps) => (
  <Label color="accentColor" {...text} style={styles.bold} />
);

function ExploreButton(button: ButtonProps) {
  const { fontColor } = useTheme();
  return (
    <Button
      rounded
      color="transparent"
      {...button}
      style={[styles.explore, { borderColor: fontColor }]}
      textStyle={{ color: fontColor }}
    />
  );
}

const PICTURE = 0.6 * SCREEN_WIDTH;

const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingHorizontal: 32 },
  text: { marginTop: 10, lineHeight: 22 },
  gift: { marginTop: 4, paddingVertical: 14 },
  bold: { fontFamily: fonts.bold },
  explore: { marginTop: 12, paddingHorizontal: 24, borderWidth: 1.5 },
});
