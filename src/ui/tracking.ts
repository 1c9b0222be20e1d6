import { useFocusEffect, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { EventGroups, EventProperties } from '@/core/events/EventLogger';
import { useTracking, useTrackingContext } from '@/core/events/tracking';
import type { ModalControls } from './modals';
import { createPageTimes } from './pageTimes';

type EventDetails = { eventProperties?: EventProperties; customFields?: EventGroups };

/** Logs an event whenever the screen comes into view, as it was described at first. */
export function useScreenFocusTracking(eventName: string, details: EventDetails = {}) {
  const { log } = useTracking();
  // While the app starts, the navigator doesn't know yet which of its screens is in view.
  const route = useRoute();
  const screen_name = useTrackingContext().screenName || route.name;
  const [logFocus] = useState(
    () => () =>
      void log(eventName, { screen_name, ...details.eventProperties }, details.customFields),
  );
  useFocusEffect(logFocus);
}

/** Logs an event once, when the modal opens. */
export function useModalOpenTracking(
  eventName: string,
  properties?: EventProperties,
  customFields?: EventGroups,
) {
  const { log } = useTracking();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a modal opens once.
  useEffect(() => {
    log(eventName, properties, customFields);
  }, []);
}

type Dismissal = 'swipe_down' | 'close_button' | 'completed_flow' | 'cta' | 'tap_outside';

type ModalFlow = Pick<ModalControls, 'closeModal' | 'onClose'> & {
  eventName: string;
  numPages: number;
  /** Where the modal was opened from. */
  entryPoint?: string;
};

/** Logs how a modal of several pages was read and left, once, when it closes. */
export function useModalFlowTracking(flow: ModalFlow) {
  const { log } = useTracking();
  const [progress] = useState(() => ({
    times: createPageTimes(flow.numPages),
    dismissal: 'swipe_down' as Dismissal,
    isLogged: false,
  }));

  const dismissBy = (dismissal: Dismissal) => () => {
    progress.dismissal = dismissal;
    // The sheet closes by itself when it is tapped beside.
    if (dismissal !== 'tap_outside') flow.closeModal();
  };
  return {
    onPageChange: progress.times.show,
    handleCloseButton: dismissBy('close_button'),
    handleFlowComplete: dismissBy('completed_flow'),
    handleCtaPress: dismissBy('cta'),
    handleTapOutside: dismissBy('tap_outside'),
    /** The sheet's `onClose`. */
    handleOnClose() {
      if (!progress.isLogged) {
        progress.isLogged = true;
        log(flow.eventName, {
          ...progress.times.summary(),
          dismissal_type: progress.dismissal,
          ...(flow.entryPoint !== undefined && { entry_point: flow.entryPoint }),
        });
      }
      flow.onClose();
    },
  };
}
