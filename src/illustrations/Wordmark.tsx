import Svg, { Path, type SvgProps } from 'react-native-svg';
import { savoraWordmark } from './pieces/wordmarks';

/** The product's name in its own letters, in one colour. */
export const Wordmark = ({ fill, ...root }: SvgProps) => (
  <Svg width={50} height={38} viewBox="0 136 224 56" {...root}>
    <Path d={savoraWordmark} fill={fill} />
  </Svg>
);
