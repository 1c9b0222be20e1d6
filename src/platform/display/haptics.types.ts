export type HapticKind =
  | 'notificationSuccess'
  | 'notificationError'
  | 'notificationWarning'
  | 'impactMedium'
  | 'effectHeavyClick';

export type Haptics = {
  /** A short touch feedback. A device without it stays still, and nobody has to wait for it. */
  trigger(kind: HapticKind): void;
};
