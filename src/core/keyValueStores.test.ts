import { act } from 'react';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { setClock } from './clock';
import { config } from './config';
import { syncEnvConfig, updateEnvOverrides } from './configOverrides';
import { renderHook } from './hooks/renderHook';
import {
  encryptedMMKVInstance,
  getCachedValue,
  setCachedValue,
  useStoredString,
} from './keyValueStores';
import { queryClient } from './queryCache';

beforeEach(() => setClock(1_000_000));
afterEach(() => {
  setClock();
  encryptedMMKVInstance.clearAll();
});

test('a cached value is there up to its maximum age', () => {
  setCachedValue('visit', { place: 'bar' });
  setClock(1_000_500);
  expect(getCachedValue('visit', 499)).toBeUndefined();
  expect(getCachedValue('visit', 500)).toEqual({ place: 'bar' });
  expect(getCachedValue('visit', 0)).toEqual({ place: 'bar' });
});

test('a broken entry reads as absent, and what can’t be written leaves the entry before', () => {
  encryptedMMKVInstance.set('visit', '{"value"');
  expect(getCachedValue('visit')).toBeUndefined();
  setCachedValue('visit', 1);
  const endless: { self?: object } = {};
  endless.self = endless;
  setCachedValue('visit', endless);
  expect(getCachedValue('visit')).toBe(1);
});

test('overrides are in force at once and after the next start, and drop fetched data', () => {
  const built = config.BACKEND_ENDPOINT;
  queryClient.setQueryData(['home'], 'from the old backend');
  updateEnvOverrides({ BACKEND_ENDPOINT: 'http://elsewhere', VERSION_OVERRIDE: undefined });
  expect(config.BACKEND_ENDPOINT).toBe('http://elsewhere');
  expect(queryClient.getQueryData(['home'])).toBeUndefined();

  config.BACKEND_ENDPOINT = built;
  syncEnvConfig();
  expect(config.BACKEND_ENDPOINT).toBe('http://elsewhere');

  updateEnvOverrides({});
  expect(config.BACKEND_ENDPOINT).toBe('http://elsewhere');
  config.BACKEND_ENDPOINT = built;
  syncEnvConfig();
  expect(config.BACKEND_ENDPOINT).toBe(built);
});

test('unreadable overrides leave the build’s settings in force', () => {
  const built = config.BACKEND_ENDPOINT;
  encryptedMMKVInstance.set('config.overrides', '{"BACKEND_ENDPOINT"');
  syncEnvConfig();
  expect(config.BACKEND_ENDPOINT).toBe(built);
});

test('a view writes a key, follows it and deletes it', () => {
  const { latest } = renderHook((key) => useStoredString(encryptedMMKVInstance, key), 'visit');
  const [, setVisit] = latest();
  act(() => setVisit('bar'));
  expect(latest()[0]).toBe('bar');

  act(() => encryptedMMKVInstance.set('visit', 'cafe'));
  expect(latest()[0]).toBe('cafe');

  act(() => setVisit(undefined));
  expect(encryptedMMKVInstance.getAllKeys()).toEqual([]);
});
