/** What the next drawing adds, moves or removes fades over the time, where the system can do it. */
export type FadeNextLayout = (milliseconds: number) => void;
