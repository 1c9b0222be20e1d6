import type { FadeNextLayout } from './layoutFade.types';

export const fadeNextLayout: FadeNextLayout = () => {};
