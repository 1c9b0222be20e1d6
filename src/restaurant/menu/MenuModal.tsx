import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDetailedLocationSuspense } from '@/domain/detailedLocation/detailedLocationQuery';
import type { Brand, BrandGroup, Location } from '@/domain/entities';
import { webBrowser } from '@/platform/internet/webBrowser';
import { useFeature } from '@/store/features';
import { ExternalLinkIcon } from '@/ui/icons/arrows';
import type { ModalProps } from '@/ui/modals';
import { Modal, ModalHeader } from '@/ui/modals/Modal';
import { Pager } from '@/ui/pager/Pager';
import type { PagerConfig, PagerControls, PagerHeaderProps } from '@/ui/pager/pagerTypes';
import { Touchable } from '@/ui/Touchable';
import { fonts, useTheme } from '@/ui/theme';
import { InfoText } from '@/ui/typography';
import { menuAddress } from './menuAddress';
import { hasMenuLinks, type MenuPages, planMenuPages, type SharedMenuProps } from './menuPages';
import { useLocationMenuSuspense } from './menuQueries';
import { ExternalMenuBrowser } from './pages/ExternalMenuBrowser';
import {
  IntegratedMenuOverview,
  IntegratedMenuOverviewHeader,
} from './pages/IntegratedMenuOverview';
import { IntegratedMenuSearch } from './pages/IntegratedMenuSearch';
import { IntegratedMenuSelector } from './pages/IntegratedMenuSelector';
import { LocationSelector } from './pages/LocationSelector';
import { MenuLinkSelector } from './pages/MenuLinkSelector';
import { NoMenu } from './pages/NoMenu';
import { useRuleColor } from './useRuleColor';

declare module '@/ui/modals' {
  interface ModalParams {
    /** Without a location it asks for one of the brand's. */
    Menu: { group?: BrandGroup; brand?: Brand; location?: Location };
  }
}

type HeaderActions = { openSearch: () => void; openOnWeb?: () => void };

const config: PagerConfig<MenuPages, SharedMenuProps & HeaderActions> = {
  SelectLocation: { title: 'Menus', component: LocationSelector },
  LinkSelector: { title: 'Menus', component: MenuLinkSelector },
  OpenMenu: { title: 'Menus', component: ExternalMenuBrowser },
  NoMenu: { title: 'Menus', component: NoMenu },
  IntegratedMenu: { title: 'Overview', component: IntegratedMenuOverview },
  Search: { title: 'Search Menu', component: IntegratedMenuSearch, hideCloseButton: true },
  MenuSelector: { title: 'Select Menu', component: IntegratedMenuSelector },
};

/** What a restaurant serves: drawn by the app, or else on the restaurant's own pages. */
export function MenuModal(props: ModalProps<'Menu'>) {
  const { backgroundColor } = useTheme();
  const { modalRef, onClose } = props;
  return (
    <Modal {...{ modalRef, onClose }} loadingHeaderLabel="Menus" style={{ backgroundColor }}>
      <MenuModalPager {...props} />
    </Modal>
  );
}

function MenuModalPager({ brand, location: given, closeModal }: ModalProps<'Menu'>) {
  const { integratedMenu } = useFeature();
  const pager = useRef<PagerControls<MenuPages>>(null);
  const [locationId, setLocationId] = useState(given?.id);
  const [chosenUri, setUri] = useState<string>();

  const { location } = useDetailedLocationSuspense(locationId);
  const isCandidate = integratedMenu.active && location?.hasIntegratedMenu;
  const { isMenuReady } = useLocationMenuSuspense(isCandidate ? locationId : undefined);
  const { pages, uri } = planMenuPages({
    asksForLocation: !given,
    hasLocation: location !== undefined,
    showsIntegratedMenu: isMenuReady,
    links: hasMenuLinks(location) ? location.links.menus : [],
    chosenUri,
  });

  useEffect(() => {
    const address = uri && menuAddress(uri);
    if (address) webBrowser.prepare(address);
  }, [uri]);

  const close = () => closeModal();
  const openOnWeb = isMenuReady && uri ? () => pager.current?.goToPage('OpenMenu') : undefined;
  return (
    <>
      <Pager
        config={config}
        pages={pages}
        controlRef={pager}
        header={MenuHeader}
        closePager={close}
        pageProps={{
          brand,
          closeModal: close,
          locationId,
          location,
          setLocation: (picked) => setLocationId(picked?.id),
          uri,
          setUri,
          openSearch: () => pager.current?.goToPage('Search'),
          openOnWeb,
        }}
      />
      {openOnWeb && <ViewOnWebButton onPress={openOnWeb} />}
    </>
  );
}

function MenuHeader(props: PagerHeaderProps & SharedMenuProps & HeaderActions) {
  const { title, pages, location, showBackButton, hideCloseButton, onBack, closeModal } = props;
  const pageKey = pages.at(-1)?.pageKey;
  if (pageKey === 'IntegratedMenu')
    return (
      <IntegratedMenuOverviewHeader
        title={location?.name ?? ''}
        onClose={closeModal}
        onSearch={props.openSearch}
        onExternalLinkPress={props.openOnWeb}
      />
    );
  return (
    <ModalHeader
      {...{ title, showBackButton, hideCloseButton, onBack, closeModal }}
      style={pageKey === 'Search' && styles.borderless}
    />
  );
}

function ViewOnWebButton({ onPress }: { onPress: () => void }) {
  const { type, tileColor, tileAction, fontColor } = useTheme();
  const borderColor = useRuleColor();
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="View on web"
      onPress={onPress}
      style={[
        styles.onWeb,
        { backgroundColor: type === 'light' ? tileColor : tileAction, borderColor },
      ]}
    >
      <ExternalLinkIcon fill={fontColor} />
      <InfoText style={styles.onWebLabel}>View on web</InfoText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  borderless: { borderBottomWidth: 0 },
  onWeb: {
    position: 'absolute',
    left: 22,
    bottom: 35,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 44,
    paddingHorizontal: 18,
    borderWidth: 1,
    borderRadius: 22,
    boxShadow: '0 2px 10px rgba(0, 0, 0, 0.16)',
  },
  onWebLabel: { fontFamily: fonts.bold },
});
