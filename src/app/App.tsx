import './services';
import { PersistQueryClientProvider } from '@tanstack/react-query-persist-client';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider as StoreProvider } from 'react-redux';
import { onQueryClientHydrationSuccess, persistOptions, queryClient } from '@/core/queryCache';
import { NetInfoProvider } from '@/domain/networkMonitor';
import { StripeProvider } from '@/funds/cards/stripe';
import { Navigation } from '@/navigation/Navigation';
import { KeyboardProvider } from '@/platform/display/keyboard';
import { taps } from '@/platform/display/taps';
import { store } from '@/store/store';
import { LoadingOverlayProvider } from '@/ui/loadingOverlay/LoadingOverlayProvider';
import { prefetchLoadingScreens } from '@/ui/loadingOverlay/loadingScreens';
import { ModalProvider } from '@/ui/modals/ModalProvider';
import { PortalProvider } from '@/ui/portal';
import { GlobalThemeProvider } from '@/ui/theme/themeProvider';
import { ErrorBoundary } from './crash/ErrorBoundary';
import { EmergencyAlertListener } from './EmergencyAlertListener';
import { laterModals } from './laterCode';
import { PaymentListeners } from './PaymentListeners';
import { RehydrationGate } from './RehydrationGate';
import { RootNavigationContainer } from './RootNavigationContainer';
import { rootScreens } from './rootScreens';

export function App() {
  useEffect(() => {
    prefetchLoadingScreens();
  }, []);
  return (
    <KeyboardProvider>
      <GestureHandlerRootView style={styles.root} {...taps.guard}>
        <PersistQueryClientProvider
          client={queryClient}
          persistOptions={persistOptions}
          onSuccess={onQueryClientHydrationSuccess}
          onError={onQueryClientHydrationSuccess}
        >
          <PortalProvider>
            <SafeAreaProvider initialMetrics={initialWindowMetrics}>
              <StoreProvider store={store}>
                <ErrorBoundary>
                  <NetInfoProvider>
                    <RehydrationGate>
                      <StripeProvider>
                        <GlobalThemeProvider>
                          <LoadingOverlayProvider isVisible={false}>
                            <RootNavigationContainer>
                              <ModalProvider config={laterModals}>
                                <Navigation screens={rootScreens} />
                                <EmergencyAlertListener />
                                <PaymentListeners />
                              </ModalProvider>
                            </RootNavigationContainer>
                          </LoadingOverlayProvider>
                        </GlobalThemeProvider>
                      </StripeProvider>
                    </RehydrationGate>
                  </NetInfoProvider>
                </ErrorBoundary>
              </StoreProvider>
            </SafeAreaProvider>
          </PortalProvider>
        </PersistQueryClientProvider>
      </GestureHandlerRootView>
    </KeyboardProvider>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
