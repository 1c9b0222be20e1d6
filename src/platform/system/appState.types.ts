export type AppState = {
  /** Calls the listener whenever the app comes to the front or leaves it. */
  subscribe(listener: (status: 'active' | 'inactive' | 'background') => void): () => void;
};
