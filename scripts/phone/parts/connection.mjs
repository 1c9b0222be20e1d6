const wifi = { type: 'wifi', isConnected: true, isInternetReachable: true, details: {} };

export const modules = () => ({ RNCNetInfo: { getCurrentState: async () => wifi } });
