/** A video without sound or controls, in an endless loop. It covers the view that it stands in. */
export type SilentVideoProps = {
  uri: string;
  /** Its first frame shows. Never called for a video that can't be had. */
  onStart: () => void;
};
