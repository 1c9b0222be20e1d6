import { useEffect, useMemo, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { recordEvent } from '@/core/events/record';
import { useCatalogDownload } from '@/domain/catalog/useCatalogDownload';
import { getBrandsTimestamp, useSettings } from '@/domain/storeHooks';
import { updateCreditOptions } from '@/funds/cash/updateCreditOptions';
import type { GroupDetailParams, HomeRoutes, ScreenProps } from '@/shell/routes';
import { useNavigation } from '@/shell/useNavigation';
import { useFeature } from '@/store/features';
import { useAppDispatch } from '@/store/store';
import { StickyBackButton } from '@/ui/buttons/BackButton';
import { LoadState } from '@/ui/feedback/LoadState';
import { SafeAreaView } from '@/ui/layout/safeArea';
import { useScreenFocusTracking } from '@/ui/tracking';
import { blockOrder } from './blockOrder';
import type { Subject } from './blocks/blockProps';
import { GroupDetailView } from './GroupDetailView';
import { MissingRestaurant } from './MissingRestaurant';
import { goBack, goHome } from './pageNavigation';
import { useMatchingLocation } from './useMatchingLocation';
import { usePageActions } from './usePageActions';
import { useTransitionEnd } from './useTransitionEnd';

/** The page of a restaurant group, of one of its brands or of one location. */
export function GroupDetailScreen({ route }: ScreenProps<HomeRoutes, 'GroupDetail'>) {
  const { params } = route;
  const hasCatalog = getBrandsTimestamp() > 0;
  const { group, brand, location } = useMatchingLocation(params);

  // Android's slide stutters when the lower blocks are built during it.
  const [hasArrived, setArrived] = useState(Platform.OS !== 'android');
  useTransitionEnd(() => setArrived(true));

  // A link to a restaurant, followed while this page is open, gives it new parameters.
  const [visit, setVisit] = useState({ params, number: 0 });
  if (visit.params !== params) setVisit({ params, number: visit.number + 1 });

  if (!hasCatalog) return <CatalogWait />;
  if (!group) return <MissingRestaurant />;
  const lacksBrand = Boolean(params.brandId) && !brand && params.brandId !== group.slug;
  if (lacksBrand && params.reloadCache !== false) return <MissingRestaurant retryWith={params} />;
  return (
    <Visit
      key={visit.number}
      subject={{ group, brand, location }}
      params={params}
      lacksBrand={lacksBrand}
      hasArrived={hasArrived}
    />
  );
}

type VisitProps = {
  subject: Subject;
  params: GroupDetailParams;
  /** The brand that was asked for is unknown, so the group stands in for it. */
  lacksBrand: boolean;
  hasArrived: boolean;
};

function Visit({ subject, params, lacksBrand, hasArrived }: VisitProps) {
  const { group, brand, location } = subject;
  const { creditOptions } = params;
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { country } = useSettings();
  const { credit } = useFeature();
  const actions = usePageActions(subject);
  const shownGroup = useMemo(
    () => (creditOptions ? { ...group, creditOptions } : group),
    [group, creditOptions],
  );

  useScreenFocusTracking('visit_brand_details_screen', {
    eventProperties: { project_location_id: location?.id },
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page opens.
  useEffect(() => {
    if (lacksBrand) return;
    recordEvent('view_group_screen', {
      groupName: group.name,
      brandName: brand?.name,
      balance: group.balance,
    });
    if (country !== 'US') dispatch(updateCreditOptions(group.id));
    params.onMount?.(actions);
    return navigation.addListener('beforeRemove', () => params.onBack?.());
  }, []);

  const owner = brand ?? group;
  return (
    <GroupDetailView
      group={shownGroup}
      brand={brand}
      location={location}
      headerImage={brand?.header ?? group.header}
      headerVideo={owner.headerVideo}
      logoImage={location?.brandSlug === 'vyn' ? undefined : owner.logo.dark}
      backButtonLabel={params.backButtonLabel}
      Toolbar={params.Toolbar}
      showReservations={params.showReservations ?? true}
      blocks={params.blocks ?? blockOrder({ group, location, country, hasCredit: credit.active })}
      hasArrived={hasArrived}
      goBack={() => goBack(navigation)}
      goHome={() => goHome(navigation)}
      navigateToBrand={({ slug }, branch) =>
        navigation.push('GroupDetail', {
          ...params,
          groupId: group.id,
          brandId: slug,
          locationId: branch?.id,
          onMount: undefined,
          backButtonLabel: undefined,
          onBack: undefined,
        })
      }
      onMenu={actions.onMenu}
      onReservation={actions.onReservation}
    />
  );
}

function CatalogWait() {
  const navigation = useNavigation();
  return (
    <SafeAreaView showSeperator={false} style={styles.wait}>
      <LoadState query={useCatalogDownload()} />
      <StickyBackButton onPress={() => goBack(navigation)} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ wait: { alignItems: 'center', justifyContent: 'center' } });
