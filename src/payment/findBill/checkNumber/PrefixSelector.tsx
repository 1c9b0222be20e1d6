import { ScrollView, StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { locationsLabel } from '@/domain/labels';
import { BrandHeading } from '@/payment/pickLocation/BrandHeading';
import type { PayPageProps } from '@/payment/transaction/payPages';
import { useWhenActive } from '@/ui/pager/useWhenActive';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { SectionTitle } from '@/ui/typography';
import { EntryHeading } from '../TicketView';
import { NeedHelpPill } from './NeedHelpPill';

/** Asks with which of the register's fixed starts the member's check number begins. */
export function PrefixSelector({ isActive, transaction, goToNext }: PayPageProps) {
  const { provider, brand, location } = transaction;
  const { insets, fontColor } = useTheme();
  const { log } = useTracking();
  useWhenActive(isActive, () => void log('visit_checkout_prefix_screen'));

  function choose(prefix: string) {
    log('choose_check_number');
    transaction.setTicketPrefixOverride(prefix);
    goToNext();
  }

  return (
    <ScrollView contentContainerStyle={{ paddingBottom: insets.bottom + spacing.screenPadding }}>
      <BrandHeading brand={brand} description={locationsLabel(brand?.locations.length ?? 0)} />
      <EntryHeading
        title={'How does your\ncheck number start?'}
        description="Find and confirm the starting digits of your bill number on your receipt:"
      />
      <View style={styles.prefixes}>
        {provider?.prefixes.map((prefix) => (
          <Touchable
            key={prefix}
            accessibilityRole="button"
            onPress={() => choose(prefix)}
            style={[styles.prefix, { borderColor: fontColor }]}
          >
            <SectionTitle center>{prefix}</SectionTitle>
          </Touchable>
        ))}
      </View>
      <NeedHelpPill provider={provider} location={location} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  prefixes: { gap: spacing.small, marginVertical: 28, marginHorizontal: 40 },
  prefix: { justifyContent: 'center', minHeight: 56, borderWidth: 1.5, borderRadius: 28 },
});
