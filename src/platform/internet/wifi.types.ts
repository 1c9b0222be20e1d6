/** Joins a protected network. Fails when the device can't, or the member doesn't want to. */
export type JoinNetwork = (ssid: string, password: string) => Promise<void>;
