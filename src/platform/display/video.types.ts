/** A video without sound or controls, in an endless loop. It covers the view that it stands in. */
export type SilentVideoProps = {
  /** An address, or the number by which a phone knows one of the app's own files. */
  source: string | number;
  /** Its first frame shows. Never called for a video that can't be had. */
  onStart: () => void;
};
