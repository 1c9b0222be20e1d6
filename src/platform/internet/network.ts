import { watchBackend } from './backendWatch';
import type { Network } from './network.types';

const isOnline = () => typeof navigator === 'undefined' || navigator.onLine !== false;

const { check, ...backend } = watchBackend(() =>
  isOnline()
    ? { type: 'other', isConnected: true, details: null }
    : { type: 'none', isConnected: false, details: null },
);

if (typeof window !== 'undefined') {
  window.addEventListener('online', check);
  window.addEventListener('offline', check);
}

export const network: Network = { ...backend, refresh: check };
