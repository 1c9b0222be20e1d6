import type { SvgProps } from 'react-native-svg';
import { VerifiedPhone } from './pieces/VerifiedPhone';

/** A phone whose account is confirmed. */
export const AppVerifiedIllustration = (drawing: SvgProps) => (
  <VerifiedPhone {...drawing} tick={[127, 78]} />
);
