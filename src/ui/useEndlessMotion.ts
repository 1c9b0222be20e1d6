import { useIsInView } from './useIsInView';

/** Repeats an animation for ever. Under another screen or tab it rests, or the phone would go on drawing. */
export function useEndlessMotion() {
  const animationPlayState = useIsInView() ? 'running' : 'paused';
  return { animationIterationCount: 'infinite', animationPlayState } as const;
}
