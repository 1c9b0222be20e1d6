/**
 * Android says of each network whether it has validated it: not of this one, where its maker's servers
 * don't answer. An iPhone says nothing of the kind.
 */
const judgements = { android: { isInternetReachable: false }, ios: {} };

export const modules = ({ system }) => ({
  RNCNetInfo: {
    getCurrentState: async () => ({
      ...{ type: 'wifi', isConnected: true, details: { isConnectionExpensive: false } },
      ...judgements[system],
    }),
  },
  ...(system === 'android' && { WifiManager: null }),
});
