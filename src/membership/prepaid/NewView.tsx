import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/colors';
import { useTracking } from '@/core/events/tracking';
import { useActiveMarketingCampaign } from '@/funds/cash/marketingPromos';
import type { CreditOption } from '@/store/records/cash';
import { ArrowBackButton } from '@/ui/buttons/BackButton';
import { FirstLoad } from '@/ui/feedback/FirstLoad';
import { WalletCardsIcon } from '@/ui/icons';
import { AppLogo } from '@/ui/icons/AppLogo';
import { ScrollingSafeArea, type ScrollView } from '@/ui/layout/safeArea';
import { Touchable } from '@/ui/Touchable';
import { fonts, SCREEN_HEIGHT, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { useScreenFocusTracking } from '@/ui/tracking';
import { InfoText, Label, SectionTitle } from '@/ui/typography';
import { BrandStrips } from '../sales/BrandStrips';
import { headlineBonus } from './headlineBonus';
import { OfferBlock } from './OfferBlock';
import { PANEL_HEIGHT, PaymentPanel, type PaymentProps } from './PaymentPanel';
import { MiniMap, PageTitle } from './pageParts';
import { CreditRadioOptions } from './TopUpButtons';
import { usePromoBanner } from './usePromoBanner';
import type { CashViewProps } from './viewProps';

type NewViewProps = CashViewProps &
  PaymentProps & {
    selectedOption?: CreditOption;
    setOption: (option: CreditOption) => void;
    /** Absent while it is unknown. */
    balance?: string;
    onOpenWallet: () => void;
  };

/** The member chooses an amount and buys it on the page itself. */
export function CashMarketingScreenNew(props: NewViewProps) {
  const { creditOptions, selectedOption, locations, region, onOpenMap } = props;
  const { insets } = useTheme();
  const { log } = useTracking();
  const campaign_name = useActiveMarketingCampaign() || 'none';
  useScreenFocusTracking('visit_app_prepurchase_screen', { eventProperties: { campaign_name } });

  const page = useRef<ScrollView>(null);
  const list = useRef({ y: 0, height: 0 });

  /** On a short screen the panel would cover the amount that it is about to charge. */
  function keepInSight(option: CreditOption) {
    const share = (creditOptions.indexOf(option) + 1) / creditOptions.length;
    const lowerEdge = insets.top + list.current.y + share * list.current.height;
    const y = lowerEdge + PANEL_HEIGHT - SCREEN_HEIGHT;
    if (y > 0) page.current?.scrollTo({ y });
  }

  function choose(option: CreditOption) {
    if (props.isLocked) return;
    props.setOption(option);
    keepInSight(option);
    log('click_app_prepurchase_option', {
      prepurchase_credit_amt: option.creditAmount,
      prepurchase_bonus_percent: option.bonus,
      prepurchase_paid_amt: option.payAmount,
      campaign_name,
    });
  }

  const paddingBottom = insets.bottom + (selectedOption ? 240 : 64);
  return (
    <View style={styles.screen}>
      <ScrollingSafeArea ref={page} contentContainerStyle={[styles.page, { paddingBottom }]}>
        <View style={styles.header}>
          <ArrowBackButton onPress={props.goBack} />
          {props.balance && <BalancePill balance={props.balance} onPress={props.onOpenWallet} />}
        </View>
        <AppLogo width={90} height={60} />
        <PageTitle mt={14}>{'Load your wallet\nGet a bigger bonus'}</PageTitle>
        <PromoPill />
        <View
          onLayout={({ nativeEvent }) => {
            list.current = nativeEvent.layout;
          }}
          style={styles.options}
        >
          {creditOptions.length === 0 ? (
            <FirstLoad load={props.loadOptions} />
          ) : (
            <CreditRadioOptions
              creditOptions={creditOptions}
              selectedOptionId={selectedOption?.id}
              onOptionPress={choose}
            />
          )}
        </View>
        <SectionTitle center accessibilityRole="header" style={styles.places}>
          {'Spend Savora Cash at thousands of top\nrated restaurants, bars and cafes'}
        </SectionTitle>
        <BrandStrips lists={props.brandLists} />
        <MiniMap {...{ locations, region, onOpenMap }} label="open map" iconTurn="90deg" />
        {creditOptions.length > 0 && <OfferBlock bonus={headlineBonus(creditOptions)} />}
      </ScrollingSafeArea>
      {selectedOption && (
        <PaymentPanel {...props} onPurchase={() => props.openTopUpModal(selectedOption)} />
      )}
    </View>
  );
}

function BalancePill({ balance, onPress }: { balance: string; onPress: () => void }) {
  const { tileColor, separatorColor, fontColor } = useTheme();
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="Open Wallet"
      accessibilityHint={`Your balance is ${balance}`}
      onPress={onPress}
      style={[styles.balance, { backgroundColor: tileColor, borderColor: separatorColor }]}
    >
      <WalletCardsIcon width={20} height={20} fill={fontColor} />
      <Label style={styles.bold}>{balance}</Label>
    </Touchable>
  );
}

/** It ticks in the promotion's last day, which redraws nothing else. */
function PromoPill() {
  const { label } = usePromoBanner();
  if (!label) return null;
  return (
    <View style={styles.promo}>
      <InfoText color="white" style={styles.bold}>
        {label}
      </InfoText>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  page: { alignItems: 'center' },
  header: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 8,
    paddingHorizontal: spacing.screenPadding,
  },
  balance: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 40,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 20,
  },
  options: { width: '100%' },
  bold: { fontFamily: fonts.bold },
  promo: {
    marginTop: 12,
    paddingVertical: 7,
    paddingHorizontal: 14,
    borderRadius: 16,
    backgroundColor: colors.borderBlue,
  },
  places: { marginTop: 40, fontSize: ResponsiveSize(18), lineHeight: ResponsiveSize(25) },
});
