import { defaultMMKVInstance } from '@/core/keyValueStores';
import { NavigationRef } from '@/core/navigation';
import type { AlertAction, AlertConfig } from '@/ui/alert/alertConfig';

/** A verification has taken too long. Only a new sign-in helps. */
export const EXPIRED_AUTH_TOKEN_ALERT_CONFIG: AlertConfig = {
  title: 'Session Expired',
  body: 'Sorry, your session has expired.\nPlease try again.',
  status: 'error',
  actions: [
    {
      text: 'Continue',
      style: 'normal',
      onPress({ closeModal }) {
        defaultMMKVInstance.delete('NAVIGATION_STATE');
        closeModal();
        NavigationRef.current?.reset({ routes: [{ name: 'Loading' }] });
      },
    },
  ],
};

const ok: AlertAction = { text: 'OK', style: 'normal' };

export const FORBIDDEN_ALERT_CONFIG: AlertConfig = {
  title: 'Unsupported Network',
  body: 'Savora does not support connections from outside the country, or over untrusted VPNs. Please disable your VPN to continue.',
  status: 'error',
  actions: [ok],
};

export const RATE_LIMIT_ALERT_CONFIG: AlertConfig = {
  title: 'Too Many Attempts',
  body: 'To help protect your account, we limit how many unsuccessful attempts you can make in a short period of time. Please wait a few minutes before trying again.',
  status: 'error',
  actions: [ok],
};
