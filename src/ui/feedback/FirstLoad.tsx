import { onlineManager } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { noConnectionError, SavoraError } from '@/core/api/errors';
import { LoadState } from './LoadState';

type FirstLoadProps = {
  /** Brings what is missing into the store, and keeps its failures to itself. */
  load: () => Promise<unknown>;
  style?: StyleProp<ViewStyle>;
};

/**
 * Stands in place of what the store has never had, and asks for it. Its owner takes it away when
 * that is there, so a load that ends while it still shows has failed.
 */
export function FirstLoad({ load, style }: FirstLoadProps) {
  const [error, setError] = useState<SavoraError>();

  async function refetch() {
    setError(undefined);
    await load();
    setError(onlineManager.isOnline() ? notLoadedError() : noConnectionError());
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: it asks once; after that the member does.
  useEffect(() => void refetch(), []);

  return <LoadState query={{ error, refetch }} style={style} />;
}

const notLoadedError = () => new SavoraError("We couldn't load this. Wait a moment and try again.");
