import { StyleSheet, View } from 'react-native';
import { currentTime } from '@/core/clock';
import { useCashRates } from '@/domain/wallet/creditBack';
import { PassShield } from '@/illustrations/BrandedPassShield';
import { Heading, InfoText } from '@/ui/typography';
import { planStatus } from './planStatus';

/** The content of the menu's tile for the plan. */
export function SubscriptionStatus() {
  const { currentPlan } = useCashRates();
  return (
    <>
      <PassShield width={33} height={40} />
      <View style={styles.texts}>
        <Heading>Savora Pass</Heading>
        <InfoText mt={6} opacity={0.6}>
          {planStatus(currentPlan, currentTime())}
        </InfoText>
      </View>
    </>
  );
}

const styles = StyleSheet.create({ texts: { flex: 1 } });
