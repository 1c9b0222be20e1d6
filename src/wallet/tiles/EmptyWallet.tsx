import { StyleSheet, View, type ViewProps } from 'react-native';
import { getExploreableBrandCount } from '@/domain/storeHooks';
import { DiningIllustration } from '@/illustrations/Dining';
import { useNavigationRef } from '@/shell/useNavigation';
import { Button } from '@/ui/buttons/Button';
import { useModal } from '@/ui/modals/useModal';
import { Touchable } from '@/ui/Touchable';
import { SCREEN_WIDTH, useTheme } from '@/ui/theme';
import { Bold, Label, SectionTitle } from '@/ui/typography';

type EmptyWalletProps = ViewProps & { showRedeemGiftLink?: boolean };

/** Invites a member without any balance to start one. */
export function EmptyWallet({ showRedeemGiftLink, style, ...view }: EmptyWalletProps) {
  const { type, backgroundColor, fontColor } = useTheme();
  const navigation = useNavigationRef();
  const { openModal } = useModal();

  function explore() {
    if (getExploreableBrandCount() > 0) navigation.current?.navigate('Explore');
    else openModal('Map');
  }

  return (
    <View {...view} style={[styles.column, style]}>
      <DiningIllustration type={type} fill={backgroundColor} width={PICTURE} height={PICTURE} />
      <SectionTitle center accessibilityRole="header">
        Regulars deserve Rewards
      </SectionTitle>
      <Label center color="secondaryTextColor" style={styles.text}>
        Start a House Account at a venue near you to get a bonus and other perks.
      </Label>
      {showRedeemGiftLink && (
        <Touchable
          accessibilityRole="button"
          hitSlop={20}
          onPress={() => navigation.current?.navigate('Gifting')}
          style={styles.gift}
        >
          <Label>
            Have a gift code?<Bold color="accentColor"> Tap here</Bold>
          </Label>
        </Touchable>
      )}
      <Button
        rounded
        label="Explore House Accounts"
        color="transparent"
        onPress={explore}
        style={[styles.explore, { borderColor: fontColor }]}
        textStyle={{ color: fontColor }}
      />
    </View>
  );
}

const PICTURE = 0.6 * SCREEN_WIDTH;

const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingHorizontal: 32 },
  text: { marginTop: 10, lineHeight: 22 },
  gift: { marginTop: 4, paddingVertical: 14 },
  explore: { marginTop: 12, paddingHorizontal: 24, borderWidth: 1.5 },
});
