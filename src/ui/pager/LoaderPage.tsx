import { useEffect, useRef } from 'react';
import { useIsMounted } from '@/core/hooks/useIsMounted';
import { useNetworkAlert } from '../alert/networkAlert';
import { ModalLoadingContent } from '../modals/Modal';
import type { AnyPages, LoaderCallback, PagerPageProps } from './pagerTypes';

type LoaderPageProps = PagerPageProps<AnyPages> & { callback: LoaderCallback<AnyPages> };

/** Runs a step behind a spinner. When it fails, the member reads why and is back where they were. */
export function LoaderPage(page: LoaderPageProps) {
  const { showError } = useNetworkAlert();
  const hasStarted = useRef(false);
  const isShown = useIsMounted();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the step runs once.
  useEffect(() => {
    if (hasStarted.current) return;
    hasStarted.current = true;
    Promise.resolve(page.callback(page, isShown)).catch((failure) => {
      showError(failure, { actions: [{ text: 'Continue', style: 'normal' }] });
      page.goBack();
    });
  }, []);

  return <ModalLoadingContent />;
}
