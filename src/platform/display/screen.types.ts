/** The screen's measures in points, as they were when the app started. */
export type Screen = {
  width: number;
  /** What is left for the app: on Android without the status bar and the soft navigation bar. */
  height: number;
  statusBarHeight: number;
  /** The soft navigation bar of Android; 0 elsewhere. */
  softBarHeight: number;
};
