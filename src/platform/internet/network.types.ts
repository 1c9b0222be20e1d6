export type NetworkState = {
  /** "wifi", "cellular", "none" and others; "unknown" before the first report. */
  type: string;
  /** Null while unknown. */
  isConnected: boolean | null;
  /** Whether the backend answers. Null while unknown. */
  isInternetReachable: boolean | null;
  details: {
    ssid?: string | null;
    /** "2g" to "5g". A browser doesn't know it. */
    cellularGeneration?: string | null;
  } | null;
};

/** How to find out whether the backend can be reached. */
export type Probe = { address: string; isReachable: (status: number) => boolean };

/** Milliseconds until the backend is asked again. */
export const PROBE_INTERVAL = { reachable: 10_000, unreachable: 5000 };

/** Milliseconds that it has for its answer. */
export const PROBE_LIMIT = 15_000;

export type Network = {
  /** Takes effect with the next refresh. */
  configure(probe: Probe): void;
  /** Finds out the state anew, for the listeners. */
  refresh(): Promise<void>;
  /** Reports the state soon after the call, then whenever it may have changed. */
  subscribe(listener: (state: NetworkState) => void): () => void;
};
