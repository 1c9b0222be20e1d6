/** The screen's brightness, from 0 to 1. Each call can fail. */
export type Brightness = {
  get(): Promise<number>;
  /** Never changes the system's own setting. */
  set(level: number): Promise<void>;
  /** Hands the screen back to the system. A phone that can't do so returns to the former level. */
  restore(formerLevel: number | undefined): Promise<void>;
};
