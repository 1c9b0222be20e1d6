const wifi = { type: 'wifi', isConnected: true, details: { isConnectionExpensive: false } };
const none = { type: 'none', isConnected: false, details: {} };
const unknown = { type: 'unknown', isConnected: false, details: {} };

/**
 * Android says of each network whether it has validated it: not of this one, where its maker's servers
 * don't answer. An iPhone says nothing of the kind.
 */
const judgements = { android: { isInternetReachable: false }, ios: {} };

export function modules({ system, isInAirplaneMode, emit, later }) {
  const stateOf = (connection) => ({ ...connection, ...judgements[system] });
  const state = stateOf(isInAirplaneMode ? none : wifi);
  let hasLooked = system === 'ios';
  /** Android is asked before it has looked for a network, and tells by an event what it finds. */
  function look() {
    hasLooked = true;
    emit('netInfo.networkStatusDidChange', state);
  }
  return {
    RNCNetInfo: {
      async getCurrentState() {
        if (hasLooked) return state;
        later(look);
        return stateOf(unknown);
      },
    },
    ...(system === 'android' && { WifiManager: null }),
  };
}
