/*
 * Opens the menu's address from an effect and then goes back, or closes the modal when there is no
 * page to go back to. An address that `menuAddress` refuses leads to an alert instead, and the
 * page leaves all the same.
 */
import { useEffect, useRef } from 'react';
import { useAlert } from '@/ui/alert/useAlert';
import { openWebBrowser } from '@/ui/web/webLinks';
import { menuAddress } from '../menuAddress';
import type { MenuPageProps } from '../menuPages';

/** Draws nothing: it hands the menu to the browser, and leaves. */
export const ExternalMenuBrowser = ({ uri = '', canGoBack, goBack, closeModal }: MenuPageProps) => (
  <MenuBrowser uri={uri} onDone={() => (canGoBack ? goBack() : closeModal())} />
);

function MenuBrowser({ uri, onDone }: { uri: string; onDone: () => void }) {
  const { alert } = useAlert();
  const hasOpened = useRef(false);
  useEffect(() => {
    // The effect has no dependency list and runs after every render, so without this a second
    // render would open the browser again.
    if (hasOpened.current) return;
    hasOpened.current = true;
    const address = menuAddress(uri);
    if (address) openWebBrowser(address);
    else
      alert(
        'Failed to open link',
        `We could not open the link ${uri}, please report this to via a 'Bug Report'.`,
      );
    onDone();
  });
  return null;
}
