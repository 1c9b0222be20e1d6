import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/colors';
import { ReferralPromoTile } from '@/gifting/referrals/ReferralPromoTile';
import { useReferrals } from '@/gifting/referrals/useReferrals';
import CheckmarkIcon from '@/illustrations/Checkmark';
import { useFeature } from '@/store/features';
import { ChevronRightIcon, PinIcon } from '@/ui/icons';
import { fonts, useTheme } from '@/ui/theme';
import { InfoText, Label, SectionTitle } from '@/ui/typography';
import type { PaySuccessVariantProps } from '../successVariants/variantProps';
import { ActionList, ActionListItem } from './ActionList';

/** What stands under the check mark when nothing is animated. */
export function ControlSummary(props: PaySuccessVariantProps) {
  const { response, newBalance, totalSavings, creditBackEarned, onShowPaymentConfirmation } = props;
  const { fontColor } = useTheme();
  const { referrals } = useFeature();

  return (
    <View style={styles.summary}>
      {response.delivery && <DeliveryTile address={response.delivery.address} />}
      <ActionList style={styles.gains}>
        {totalSavings.value !== 0 && (
          <ActionListItem
            title="Today's Savings"
            subTitle={props.savingsLabel}
            rightContent={<SectionTitle color="green">{totalSavings.format()}</SectionTitle>}
            accessibilityLabel={`Today's savings of ${totalSavings.format()}`}
          />
        )}
        {creditBackEarned.value !== 0 && (
          <ActionListItem
            title="Savora Cash Back Earned"
            subTitle={newBalance?.value ? `New Balance: ${newBalance.format()}` : ''}
            rightContent={<SectionTitle color="green">+{creditBackEarned.format()}</SectionTitle>}
            accessibilityLabel={`Savora Cash Back Earned of ${creditBackEarned.format()}`}
          />
        )}
      </ActionList>
      {onShowPaymentConfirmation && (
        <ActionList>
          <ActionListItem
            title="Re-open payment confirmation"
            leftIcon={<CheckmarkIcon width={20} height={20} fill={fontColor} />}
            rightContent={<ChevronRightIcon fill={fontColor} />}
            onPress={onShowPaymentConfirmation}
          />
        </ActionList>
      )}
      {referrals.active && <Invitation />}
    </View>
  );
}

function DeliveryTile({ address }: { address?: string }) {
  const { fontColor, tileAccent } = useTheme();
  return (
    <View style={[styles.delivery, { backgroundColor: tileAccent }]}>
      <PinIcon fill={fontColor} />
      <View style={styles.deliveryTexts}>
        <Label style={styles.deliveryTitle}>Delivery Location</Label>
        <InfoText color="secondaryTextColor" style={styles.address}>
          {address}
        </InfoText>
      </View>
    </View>
  );
}

function Invitation() {
  const { shareReferral } = useReferrals();
  return <ReferralPromoTile onPress={shareReferral} />;
}

const styles = StyleSheet.create({
  summary: { marginTop: 16, gap: 16 },
  gains: { borderWidth: 2, borderColor: colors.green },
  delivery: { flexDirection: 'row', alignItems: 'center', gap: 14, padding: 20, borderRadius: 18 },
  deliveryTexts: { flex: 1, gap: 4 },
  deliveryTitle: { fontFamily: fonts.bold },
  address: { lineHeight: 18 },
});
