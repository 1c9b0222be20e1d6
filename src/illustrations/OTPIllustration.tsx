import { Path, Rect, type SvgProps } from 'react-native-svg';
import { VerifiedPhone } from './pieces/VerifiedPhone';

/** A phone that is confirmed by text message. */
export const OTPIllustration = (drawing: SvgProps) => (
  <VerifiedPhone {...drawing} tick={[112, 124]}>
    <Rect x={86} y={38} width={82} height={16} fill="#4A7DF0" />
    <Path
      d="M112 64H156A6 6 0 0 1 162 70V90A6 6 0 0 1 156 96H155V103L147 96H112A6 6 0 0 1 106 90V70A6 6 0 0 1 112 64Z"
      fill="#D8D3DB"
    />
  </VerifiedPhone>
);
