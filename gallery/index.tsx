/*
 * Starts the gallery in a browser and shows the page that the address names, in the theme it
 * names. Both are read once, when the module loads, and reach the components as constants.
 * `useStore` builds a filled store, `Gallery` waits for it and for the fonts, then wraps
 * `CurrentPage` in the providers, and `CurrentPage` picks the component and its title. The gesture
 * handler is imported before everything else for its side effects.
 */
import 'react-native-gesture-handler';
import { QueryClientProvider } from '@tanstack/react-query';
import { registerRootComponent } from 'expo';
import { type ComponentType, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { queryClient } from '@/core/queryCache';
import { KeyboardProvider } from '@/platform/display/keyboard';
import { type AppStore, setupStore, syncStore } from '@/store/store';
import { ModalProvider } from '@/ui/modals/ModalProvider';
import { PortalProvider } from '@/ui/portal';
import { type ThemeType, useTheme } from '@/ui/theme';
import { useFontsReady } from '@/ui/theme/fonts';
import { ThemeProvider } from '@/ui/theme/themeProvider';
import { addressOf, PageHeader, PageLink, Section } from './frame';
import { modals } from './modals';
import { Alerts } from './pages/alerts';
import { Buttons } from './pages/buttons';
import { Choices } from './pages/choices';
import { Colors } from './pages/colors';
import { Dates } from './pages/dates';
import { Feedback } from './pages/feedback';
import { Fields } from './pages/fields';
import { Icons } from './pages/icons';
import { Layout } from './pages/layout';
import { Membership } from './pages/membership';
import { Moving } from './pages/moving';
import { Onboarding } from './pages/onboarding';
import { PaymentHelp } from './pages/paymentHelp';
import { Pictures } from './pages/pictures';
import { Restaurants } from './pages/restaurants';
import { Sheets } from './pages/sheets';
import { Tiles } from './pages/tiles';
import { Type } from './pages/type';
import { Wizard } from './pages/wizard';
import { isPageName, type PageName, pageTitles } from './pageTitles';
import { createCatalog, creditOptions, offers } from './restaurants';

/**
 * The `Record` type demands a component for each name in `pageTitles`, so a title added there
 * without a page here fails to compile.
 */
const pages: Record<PageName, ComponentType> = {
  type: Type,
  colors: Colors,
  icons: Icons,
  pictures: Pictures,
  buttons: Buttons,
  fields: Fields,
  dates: Dates,
  choices: Choices,
  layout: Layout,
  tiles: Tiles,
  restaurants: Restaurants,
  moving: Moving,
  sheets: Sheets,
  wizard: Wizard,
  alerts: Alerts,
  paymentHelp: PaymentHelp,
  membership: Membership,
  onboarding: Onboarding,
  feedback: Feedback,
};

/**
 * Following a link loads the document again with a new query, so neither value needs to be state.
 */
const address = new URLSearchParams(location.search);
const theme = (address.get('theme') ?? 'light') as ThemeType;
/**
 * Without a `page` in the address this is the empty string, which is no page name and so leads to
 * the list.
 */
const page = address.get('page') ?? '';

/** All that the screens are made of, in its states. */
function Gallery() {
  // Both hooks run before the early return, so their order stays the same in every render. Nothing
  // is drawn until the store and the fonts are both there.
  const store = useStore();
  const hasFonts = useFontsReady();
  if (!store || !hasFonts) return null;
  return (
    <KeyboardProvider>
      <GestureHandlerRootView style={styles.fill}>
        <QueryClientProvider client={queryClient}>
          <PortalProvider>
            <SafeAreaProvider initialMetrics={initialWindowMetrics}>
              <Provider store={store}>
                <ThemeProvider theme={theme}>
                  <ModalProvider config={modals}>
                    <CurrentPage />
                  </ModalProvider>
                </ThemeProvider>
              </Provider>
            </SafeAreaProvider>
          </PortalProvider>
        </QueryClientProvider>
      </GestureHandlerRootView>
    </KeyboardProvider>
  );
}

/**
 * A component of its own because `useTheme` has to be called beneath the `ThemeProvider` that
 * `Gallery` renders.
 */
function CurrentPage() {
  const { backgroundColor } = useTheme();
  // An unknown name falls back to the list: `?page=foo` gives the title "Gallery" and `Contents`.
  // The header still gets `foo`, so it shows its "All pages" link there.
  const [title, Page] = isPageName(page) ? [pageTitles[page], pages[page]] : ['Gallery', Contents];
  return (
    <ScrollView role="main" style={[styles.fill, { backgroundColor }]}>
      <PageHeader page={page} title={title} />
      <Page />
      <View style={styles.end} />
    </ScrollView>
  );
}

const Contents = () => (
  <Section title="Pages">
    {Object.entries(pageTitles).map(([name, title]) => (
      <PageLink key={name} label={title} address={addressOf(name, theme)} />
    ))}
  </Section>
);

/** A member in the middle of the made-up city, whose phone is set to the theme. */
function useStore(): AppStore | undefined {
  // Stays undefined until the catalog has been made.
  const [store, setStore] = useState<AppStore>();
  useEffect(() => {
    createCatalog().then((brands) => {
      // A first store is set up just to read the default state. Its slices are spread below, so
      // that replacing a balance or a position leaves their other fields at the defaults.
      const initial = setupStore().getState();
      // `brands` is taken whole from the catalog. The settings get just light or dark, so
      // `?theme=classic` stores `dark` here while `ThemeProvider` still receives `classic`.
      const made = setupStore({
        brands,
        settings: { ...initial.settings, theme: theme === 'light' ? 'light' : 'dark' },
        wallet: { ...initial.wallet, offers },
        cash: { ...initial.cash, balance: 1234.5, onboardingCreditOptions: creditOptions },
        geolocation: {
          ...initial.geolocation,
          position: { latitude: 40.7357, longitude: -73.9911, highAccuracy: true },
        },
      });
      // Called before `setStore`, so before a screen is rendered with this store.
      syncStore(made);
      setStore(made);
    });
  }, []);
  return store;
}

const styles = StyleSheet.create({ fill: { flex: 1 }, end: { height: 48 } });

// Stands last because rendering reads the constants above, such as `pages` and `styles`, which
// must have their values by then.
registerRootComponent(Gallery);
