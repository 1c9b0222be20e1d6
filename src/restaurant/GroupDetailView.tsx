import { type Ref, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isDetailedLocation } from '@/domain/detailedLocation/detailedLocation';
import type { Location } from '@/domain/entities';
import { useSettings } from '@/domain/storeHooks';
import {
  useCashRates,
  useMaxCreditBackRateForLocation,
  useNextCashBackPeriodForLocation,
} from '@/domain/wallet/creditBack';
import { BrandActionBar } from '@/locations/tiles/BrandActionBar';
import { prefetchLocationRedemptionConfig } from '@/payment/bill/locationConfigQuery';
import { GroupFooter } from '@/payment/GroupFooter';
import { FeaturedGroupReward } from '@/rewards/FeaturedGroupReward';
import type { BlockKey, GroupDetailParams } from '@/shell/routes';
import { useFeature } from '@/store/features';
import { StickyBackButton } from '@/ui/buttons/BackButton';
import { useDeferLoading } from '@/ui/deferLoading';
import { useBranding } from '@/ui/enterprises/appConfig';
import { StatusBar } from '@/ui/StatusBar';
import { SCREEN_HEIGHT, spacing, useTheme } from '@/ui/theme';
import { useIsInView } from '@/ui/useIsInView';
import type { BlockProps, Subject } from './blocks/blockProps';
import { GalleryBlock } from './blocks/GalleryBlock';
import { GroupDetailBlocks } from './blocks/GroupBlocks';
import { OpenHoursBlock } from './blocks/hours/OpenHoursBlock';
import { OpeningHoursAndCreditbackBlock } from './blocks/hours/OpeningHoursAndCreditbackBlock';
import { MenuHighlights } from './blocks/MenuHighlights';
import { Reviews } from './blocks/reviews/Reviews';
import { SummaryBlock } from './blocks/SummaryBlock';
import { ReservationsAvailability } from './booking/ReservationsAvailability';
import { BannerStrip, useBanner } from './header/BannerStrip';
import { DetailHeader, type HeaderMedia, PANEL_OVERLAP, PANEL_RADIUS } from './header/DetailHeader';
import { HeaderButtons } from './header/HeaderButtons';
import { GroupSummary } from './summary/GroupSummary';
import { useTransitionEnd } from './useTransitionEnd';

type SectionsProps = Subject & {
  showReservations: boolean;
  onMenu: (locationId: number) => void;
};

type GroupDetailViewProps = BlockProps &
  SectionsProps &
  HeaderMedia &
  Pick<GroupDetailParams, 'backButtonLabel' | 'Toolbar'> & {
    blocks: BlockKey[];
    /** The page has slid in, or needn't wait for that. */
    hasArrived: boolean;
    goBack: () => void;
    goHome: () => void;
  };

/** Leaves room for the back button above the block that the page scrolls to. */
const SCROLL_MARGIN = 100;

export function GroupDetailView(props: GroupDetailViewProps) {
  const { group, brand, location, navigateToBrand, onReservation } = props;
  const subject = { group, brand, location };
  const { accentColor, backgroundColor } = useTheme();
  const isInView = useIsInView();
  const isDeferred = useDeferLoading();
  const banner = useBanner(subject);
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const hours = useRef<View>(null);

  // The payment asks again by itself if this fails.
  const [firstLocationId] = useState(location?.id);
  useTransitionEnd(() => prefetchLocationRedemptionConfig(firstLocationId).catch(() => {}));

  function scrollToHours() {
    if (!content.current) return;
    hours.current?.measureLayout(content.current, (_, top) =>
      scroll.current?.scrollTo({ y: top - SCROLL_MARGIN, animated: true }),
    );
  }

  return (
    <View style={[styles.page, { backgroundColor }]}>
      {isInView && <StatusBar barStyle="light-content" />}
      <StickyBackButton label={props.backButtonLabel} onPress={props.goBack} style={styles.back} />
      <ScrollView
        ref={scroll}
        showsVerticalScrollIndicator={false}
        style={{ backgroundColor: accentColor }}
      >
        <View ref={content} collapsable={false}>
          <DetailHeader {...props} showsMedia={!isDeferred}>
            <HeaderButtons brand={brand} location={location} />
            {banner && <BannerStrip banner={banner} onViewMore={scrollToHours} />}
          </DetailHeader>
          <View style={[styles.panel, !banner && styles.rounded, { backgroundColor }]}>
            <Sections {...props} hoursRef={hours} />
            {!isDeferred &&
              props.hasArrived &&
              props.blocks.map((key) => {
                const Block = GroupDetailBlocks[key];
                return <Block key={key} {...subject} {...{ navigateToBrand, onReservation }} />;
              })}
          </View>
        </View>
      </ScrollView>
      <GroupFooter {...subject} customFooter={props.Toolbar} onPressHome={props.goHome} />
    </View>
  );
}

function Sections(props: SectionsProps & { hoursRef: Ref<View> }) {
  const { group, brand, location } = props;
  const subject = { group, brand, location };
  const { type, tileColor, borderColor } = useTheme();
  const { country } = useSettings();
  const { variableRateSupported } = useCashRates();
  const { reviewTouts, integratedMenu, integratedMenuHighlights } = useFeature();
  const detailed = isDetailedLocation(location) ? location : undefined;
  const showsHighlights = integratedMenu.active && integratedMenuHighlights.active;

  return (
    <>
      {country === 'US' && <SummaryBlock {...subject} />}
      {country === 'US' && location && <LocationSummary location={location} />}
      {brand && (
        <BrandActionBar
          {...subject}
          separatorColor={type === 'dark' ? 'midnight' : 'borderColor'}
          style={[
            styles.actions,
            { backgroundColor: tileColor, borderColor, borderWidth: type === 'dark' ? 0 : 1 },
          ]}
        />
      )}
      <GalleryBlock {...subject} />
      {location && reviewTouts.active && <Reviews locationId={location.id} />}
      {detailed?.hasMenuHighlights && showsHighlights && (
        <MenuHighlights
          locationId={detailed.id}
          hasIntegratedMenu={detailed.hasIntegratedMenu}
          onOpenMenu={() => props.onMenu(detailed.id)}
        />
      )}
      {detailed?.integratedReservationsSupported && props.showReservations && (
        <ReservationsAvailability
          key={detailed.id}
          group={group}
          brand={brand}
          location={detailed}
          style={styles.reservations}
        />
      )}
      {location &&
        (variableRateSupported ? (
          <OpeningHoursAndCreditbackBlock ref={props.hoursRef} location={location} />
        ) : (
          <OpenHoursBlock location={location} />
        ))}
      <FeaturedGroupReward {...subject} />
    </>
  );
}

function LocationSummary({ location }: { location: Location }) {
  const { appName } = useBranding();
  const maxRate = useMaxCreditBackRateForLocation(location);
  const nextPeriod = useNextCashBackPeriodForLocation(location);
  return (
    <GroupSummary
      {...location}
      brandName={appName}
      maxCreditBackRate={maxRate}
      currentCreditBackRate={nextPeriod?.rate ?? 0}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // It comes first for keyboard and screen reader, and lies over the rest all the same.
  back: { zIndex: 1 },
  panel: {
    gap: 16,
    minHeight: SCREEN_HEIGHT,
    marginTop: -PANEL_OVERLAP,
    paddingTop: 20,
    // The last block can be scrolled well clear of the footer.
    paddingBottom: 180,
  },
  rounded: { borderTopLeftRadius: PANEL_RADIUS, borderTopRightRadius: PANEL_RADIUS },
  reservations: { marginTop: 12, marginHorizontal: spacing.screenPadding },
  actions: { marginHorizontal: spacing.screenPadding, borderRadius: 8 },
});
