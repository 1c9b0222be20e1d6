import type { ReactNode } from 'react';
import { SavoraError } from '@/core/api/errors';
import { useDebounce } from '@/core/hooks/useDebounce';
import type { News } from '@/core/whenRead';
import { useModal } from '../modals/useModal';
import type { AlertConfig } from './alertConfig';

/** Tells the member something, asks a question, or shows a failure. A new alert replaces the last. */
export function useAlert() {
  const { forceOpenModal, closeAllModals } = useModal();

  const alert = useDebounce(
    (title: ReactNode, body?: ReactNode, options?: AlertConfig, onShown?: (news: News) => void) => {
      const news = forceOpenModal('Alert', { title, body, ...options });
      if (news) onShown?.(news);
    },
    350,
  );
  const custom = useDebounce(
    (children: ReactNode, options?: AlertConfig) =>
      forceOpenModal('Alert', { children, ...options }),
    350,
  );

  return {
    alert,
    custom,
    withError(failure: unknown, options?: AlertConfig) {
      const { title, message, look, type, onShown } = SavoraError.fromUnknown(failure);
      alert(title, message, { id: type, status: look, ...options }, onShown);
    },
    fromConfig: (config: AlertConfig, onShown?: (news: News) => void) =>
      alert(config.title, config.body, config, onShown),
    closeAllAlerts: () => closeAllModals('Alert'),
  };
}
