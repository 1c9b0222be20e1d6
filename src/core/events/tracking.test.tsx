import { renderToStaticMarkup } from 'react-dom/server';
import { afterEach, expect, test, vi } from 'vitest';
import { NavigationRef } from '../navigation';
import eventLogger from './EventLogger';
import { TrackingContextProvider, useTracking } from './tracking';

const log = vi.spyOn(eventLogger, 'log').mockResolvedValue();
afterEach(() => {
  NavigationRef.current = null;
});

function Payment({ tip }: { tip: number }) {
  useTracking({ params: { source: 'button' } }).log('pay', { tip });
  return null;
}

test('an event bears the page of the modal that it happens on', () => {
  renderToStaticMarkup(
    <TrackingContextProvider screenName="Pay" params={{ location_id: 7, source: 'link' }}>
      <TrackingContextProvider screenName="Review">
        <Payment tip={3} />
      </TrackingContextProvider>
    </TrackingContextProvider>,
  );
  const stamped = { screen_name: 'Pay-Review', location_id: 7, source: 'button', tip: 3 };
  expect(log).toHaveBeenLastCalledWith('pay', stamped, undefined);
});

test('outside every named part it bears the name of the route', () => {
  NavigationRef.current = {
    getCurrentRoute: () => ({ key: 'a', name: 'Wallet' }),
  } as typeof NavigationRef.current;
  renderToStaticMarkup(<Payment tip={3} />);
  const stamped = { screen_name: 'Wallet', source: 'button', tip: 3 };
  expect(log).toHaveBeenLastCalledWith('pay', stamped, undefined);
});
