import { StyleSheet } from 'react-native';
import { formatCurrency } from '@/core/money';
import { useLabelConstants } from '@/domain/settingsHooks';
import { getBrandGroup } from '@/domain/storeHooks';
import { Image } from '@/ui/Image';
import { IllustratedPage } from '@/ui/layout/IllustratedPage';
import { fonts } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText } from '@/ui/typography';
import type { RedeemedGift } from '../redeemedGift';

/** Shows the member what the code that they have claimed is worth. */
export function GiftRevealPage({ gift }: { gift: RedeemedGift }) {
  const group = getBrandGroup(gift.groupId);
  const { account } = useLabelConstants();
  const isCash = gift.account === 'cash';
  return (
    <IllustratedPage
      picture={
        <>
          <Image
            source={group?.logo ?? gift.brandImage}
            contentFit="contain"
            style={group ? styles.groupLogo : styles.ownLogo}
          />
          <BaseText style={styles.amount}>{formatCurrency(gift.amount)}</BaseText>
        </>
      }
      title={isCash ? 'You’ve received the gift of great food!' : 'You’re loaded!'}
      description={
        isCash
          ? 'To continue, pick which restaurant or group you’d like to apply your balance to for future dining.'
          : `We have converted your gift code to ${account} credit that can now be found in your wallet.`
      }
    />
  );
}

const styles = StyleSheet.create({
  groupLogo: { top: -30, width: 250, height: 120 },
  ownLogo: { width: 110, height: 70 },
  amount: { fontFamily: fonts.bold, fontSize: ResponsiveSize(56), lineHeight: ResponsiveSize(64) },
});
