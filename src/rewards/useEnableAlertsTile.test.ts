import { Settings } from 'luxon';
import { act } from 'react';
import { afterEach, expect, test } from 'vitest';
import { setClock } from '@/core/clock';
import { renderHook } from '@/core/hooks/renderHook';
import { useEnableAlertsTile } from './useEnableAlertsTile';

afterEach(() => {
  setClock();
  Settings.defaultZone = 'system';
});

test('a tapped tile rests for thirty days, though the clocks change meanwhile', () => {
  Settings.defaultZone = 'America/New_York';
  const tileAt = (time: string) => {
    setClock(time);
    return renderHook(useEnableAlertsTile, true).latest();
  };
  const tile = tileAt('2026-03-01T10:00:00-05:00');
  expect(tile.visible).toBe(true);
  act(tile.markTapped);
  expect(tileAt('2026-03-31T09:59:00-04:00').visible).toBe(false);
  expect(tileAt('2026-03-31T10:00:00-04:00').visible).toBe(true);
});
