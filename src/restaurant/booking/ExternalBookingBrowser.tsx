/*
 * Finds the address of the booking page once, when the page mounts, and then shows it or hands it
 * over. A missing or unusable address, or a failed search, ends in an alert and a step back. A
 * usable one may get the member's token, and then either loads in the web view here or opens in
 * the web browser while the modal closes. In the web view, a script reports the page's own wish to
 * close as a message, which closes the modal.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SavoraError } from '@/core/api/errors';
import { recordEvent } from '@/core/events/record';
import { fitsInApp, isWebAddress, withoutToken } from '@/core/links';
import { useUser } from '@/domain/member/useUser';
import { device } from '@/platform/system/device';
import { useAlert } from '@/ui/alert/useAlert';
import { WarningTriangle } from '@/ui/icons';
import { ModalLoadingContent } from '@/ui/modals/Modal';
import { useTheme } from '@/ui/theme';
import { Label } from '@/ui/typography';
import { WebView } from '@/ui/web/WebView';
import { openWebBrowser } from '@/ui/web/webLinks';
import { withMemberToken } from '../reservations/providers/memberToken';
import type { Reservation } from '../reservations/useReservation';
import type { BookingPageProps } from './bookingPages';

/**
 * Written into the injected script and compared in onMessage, so both sides have to use this
 * constant. Other messages are ignored.
 */
const CLOSE = 'window.close';

/**
 * Replaces window.close, so that a "done" button in the page can close the modal. It is injected
 * into frames too, as a widget may sit in one.
 */
const closeBridge = `
  window.close = function () { window.ReactNativeWebView.postMessage('${CLOSE}'); };
`;

/** The services' widgets refuse a web view that says what it is. */
const userAgent =
  device.platformName === 'android'
    ? 'Mozilla/5.0 (Linux; Android 10) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/111.0.5563.57 Mobile Safari/537.36'
    : 'Mozilla/5.0 (iPhone; CPU iPhone OS 16_3 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/16.3 Mobile/15E148 Safari/604.1';

/** The booking service's own page: inside the modal, or in the browser in place of it. */
export function ExternalBookingBrowser({ reservation, closeModal, ...page }: BookingPageProps) {
  const { provider } = reservation;
  const member = useUser();
  const { withError } = useAlert();
  const [address, setAddress] = useState<string>();

  // An effect event, because the search can take a while: it then sees the member and the
  // callbacks of the latest render, although the effect runs once.
  const open = useEffectEvent((found: string | undefined) => {
    // Before the member's token is added.
    recordEvent('OPEN_RESERVATION_LINK', { url: found && withoutToken(found) });
    // The event above is recorded even for an address that is refused here.
    if (!found || !isWebAddress(found)) return leave(noPageError());
    const fits = fitsInApp(found);
    // What isn't encrypted doesn't tell who the member is.
    const isSigned = fits && provider?.injectTokenParam && member;
    const signed = isSigned ? withMemberToken(found, member) : found;
    // An address that fits stays in the modal if there is no provider or its widget can be
    // embedded. With a provider that can't be embedded it goes to the web browser, still signed if
    // isSigned holds. One that doesn't fit goes there unsigned.
    if (fits && (!provider || provider.embedWidget)) return setAddress(signed);
    openWebBrowser(signed);
    closeModal();
  });
  const leave = useEffectEvent((failure: unknown) => {
    withError(failure);
    if (page.canGoBack) page.goBack();
    else closeModal();
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: once a page.
  useEffect(() => {
    // Set on unmount, so that a late answer neither opens a browser nor shows an alert after the
    // member has left. The search itself, and a booking it started, runs on.
    let isGone = false;
    findAddress(reservation).then(
      (found) => isGone || open(found),
      (failure) => isGone || leave(failure),
    );
    return () => {
      isGone = true;
    };
  }, []);

  if (!address) return <ModalLoadingContent />;
  return (
    <WebView
      accessibilityLabel="Booking page"
      source={{ uri: address }}
      javaScriptEnabled
      userAgent={userAgent}
      injectedJavaScript={closeBridge + (provider?.WIDGET_SCRIPT ?? '')}
      injectedJavaScriptForMainFrameOnly={false}
      scrollEnabled={provider?.widgetScrollEnabled}
      onMessage={({ nativeEvent }) => nativeEvent.data === CLOSE && closeModal()}
      renderError={(_domain, _code, description) => <LoadError description={description} />}
    />
  );
}

/**
 * Takes the first source that applies: a known booking address, then, without a slot, the
 * provider's backup or the plain link, and with a slot the result of booking it. The "||" passes
 * over an empty backup address too. An outcome other than a link gives undefined, which open turns
 * into the error.
 */
async function findAddress({ bookingUrl, slot, provider, config, link, bookSlot }: Reservation) {
  if (bookingUrl) return bookingUrl;
  if (!slot) return provider?.getBackupURL(config) || link;
  const outcome = await bookSlot();
  return outcome?.is === 'link' ? outcome.url : undefined;
}

const noPageError = () =>
  new SavoraError('The booking page can’t be opened. Please ask the restaurant about your table.');

function LoadError({ description }: { description: string }) {
  const { backgroundColor } = useTheme();
  return (
    <View style={[styles.error, { backgroundColor }]}>
      <WarningTriangle width={130} height={100} />
      <Label center style={styles.description}>
        {description}
      </Label>
    </View>
  );
}

const styles = StyleSheet.create({
  error: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 32,
  },
  description: { lineHeight: 22 },
});
