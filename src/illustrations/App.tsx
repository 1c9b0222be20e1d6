import { memo } from 'react';
import Svg, { Circle, G, Path, Rect, type SvgProps } from 'react-native-svg';
import { dollarSign } from './pieces/dollarSign';
import { PhoneInHand } from './pieces/PhoneInHand';

type Drawing = Pick<SvgProps, 'width' | 'height' | 'style'>;

/** A hand that pays with its phone. */
export const AppIllustration = ({ type, ...drawing }: Drawing & { type?: string }) =>
  type === 'light' ? <AppLightMemo {...drawing} /> : <AppDarkMemo {...drawing} />;

export const AppLightMemo = memo(({ width = 300, height = 260, style }: Drawing) => (
  <Svg {...{ width, height, style }} viewBox="0 0 300 297" fill="none">
    <G scale={1.137}>
      <Scene {...light} />
    </G>
  </Svg>
));

export const AppDarkMemo = memo(({ width = 264, height = 260, style }: Drawing) => (
  <Svg {...{ width, height, style }} viewBox="0 0 264 260" fill="none">
    <Scene {...dark} />
  </Svg>
));

const light = {
  blob: '#FBF0DA',
  smallBlobs: '#F7DCC6',
  edge: '#FFFFFF',
  phone: '#332340',
  screen: '#FFFFFF',
  amount: '#332340',
  bar: '#E6E1E8',
  marks: '#8C7B97',
  triangle: '#F3B900',
  dot: '#FFFFFF',
  cuff: '#E9E4EE',
  hasNotch: true,
};

const dark: typeof light = {
  blob: '#151017',
  smallBlobs: '#0D0A0E',
  edge: '#3A2F3F',
  phone: '#0F0B11',
  screen: '#F9FBFF',
  amount: '#201923',
  bar: '#D8D3DB',
  marks: '#3A2F3F',
  triangle: '#3A2F3F',
  dot: '#3A2F3F',
  cuff: '#DAD9DE',
  hasNotch: false,
};

const Scene = (colors: typeof light) => (
  <>
    <Path
      d="M30 150C8 106 24 46 74 24C124 2 196 10 228 54C260 98 252 168 212 202C172 236 60 214 30 150Z"
      fill={colors.blob}
    />
    <Path
      d="M160 30C190 14 240 30 250 66C258 96 236 124 208 118C176 110 136 46 160 30ZM18 176C16 158 34 146 52 152C70 158 76 184 62 200C48 214 20 200 18 176Z"
      fill={colors.smallBlobs}
    />
    <G transform="translate(3 2) scale(.965)">
      <PhoneInHand {...colors}>
        {colors.hasNotch && (
          <Path d="M108 23H146V27A6 6 0 0 1 140 33H114A6 6 0 0 1 108 27Z" fill={colors.edge} />
        )}
        <Rect x={86} y={42} width={82} height={86} fill={colors.screen} />
        <Path d={amount} fill={colors.amount} />
        <Rect x={103} y={86} width={48} height={6} rx={3} fill={colors.bar} />
        <Circle cx={127} cy={128} r={23} fill="#F3B900" />
        <Path d={pay} fill="#201923" />
        <Path
          d="M102 190A6 6 0 1 0 102.01 190ZM102 193A3 3 0 1 1 101.99 193ZM122 191H132V201H122Z"
          fillRule="evenodd"
          fill={colors.marks}
        />
        <Path d="M152 190L158.5 201H145.5Z" fill={colors.triangle} />
        <Circle cx={152} cy={206.5} r={1.8} fill={colors.dot} />
      </PhoneInHand>
    </G>
  </>
);

/** "$100" */
const amount = [
  dollarSign,
  'M114.9 76V72.6H119.2V62.9L115.1 63.6V60.5L120.8 58.5H122.9V72.6H126.8V76Z',
  'M134.2 76.3Q131.8 76.3 130.4 75.1Q128.9 73.9 128.3 71.8Q127.6 69.8 127.6 67.2',
  'Q127.6 64.7 128.3 62.7Q128.9 60.6 130.4 59.4Q131.8 58.2 134.2 58.2Q136.6 58.2 138.1 59.4',
  'Q139.5 60.5 140.2 62.6Q140.8 64.7 140.8 67.2Q140.8 69.8 140.2 71.9Q139.5 74 138.1 75.1',
  'Q136.6 76.3 134.2 76.3Z',
  'M134.2 72.8Q135.6 72.8 136.2 71.3Q136.8 69.8 136.8 67.2Q136.8 64.7 136.2 63.2',
  'Q135.6 61.7 134.2 61.7Q132.9 61.7 132.2 63.2Q131.6 64.7 131.6 67.2Q131.6 69.8 132.2 71.3',
  'Q132.9 72.8 134.2 72.8Z',
  'M148.2 76.3Q145.8 76.3 144.4 75.1Q142.9 73.9 142.3 71.8Q141.6 69.8 141.6 67.2',
  'Q141.6 64.7 142.3 62.7Q142.9 60.6 144.4 59.4Q145.8 58.2 148.2 58.2Q150.6 58.2 152.1 59.4',
  'Q153.5 60.5 154.1 62.6Q154.8 64.7 154.8 67.2Q154.8 69.8 154.1 71.9Q153.5 74 152.1 75.1',
  'Q150.6 76.3 148.2 76.3Z',
  'M148.2 72.8Q149.6 72.8 150.2 71.3Q150.8 69.8 150.8 67.2Q150.8 64.7 150.2 63.2',
  'Q149.6 61.7 148.2 61.7Q146.9 61.7 146.2 63.2Q145.6 64.7 145.6 67.2Q145.6 69.8 146.2 71.3',
  'Q146.9 72.8 148.2 72.8Z',
].join('');

/** "Pay" */
const pay = [
  'M115.2 133V122.5H119.3Q120.4 122.5 121.3 122.9Q122.1 123.3 122.7 124',
  'Q123.2 124.8 123.2 125.8Q123.2 126.8 122.7 127.5Q122.2 128.3 121.3 128.7',
  'Q120.5 129.1 119.3 129.1H117.5V133Z',
  'M117.5 127H119.3Q120.1 127 120.4 126.7Q120.8 126.3 120.8 125.8Q120.8 125.3 120.4 124.9',
  'Q120.1 124.5 119.3 124.5H117.5Z',
  'M126 133.2Q125.4 133.2 124.8 132.9Q124.3 132.7 123.9 132.2Q123.6 131.7 123.6 130.9',
  'Q123.6 130.1 124 129.6Q124.5 129.1 125.2 128.8Q125.9 128.6 126.8 128.6H128.5',
  'Q128.5 128.2 128.3 127.9Q128.2 127.6 127.9 127.4Q127.7 127.3 127.3 127.3',
  'Q126.8 127.3 126.5 127.4Q126.2 127.6 126.1 128.1H123.8Q123.9 127.2 124.4 126.6',
  'Q124.9 126 125.7 125.7Q126.4 125.4 127.3 125.4Q128.3 125.4 129.1 125.8',
  'Q129.9 126.1 130.4 126.9Q130.8 127.6 130.8 128.6V130.5Q130.8 130.8 130.9 131',
  'Q131 131.2 131.4 131.2V133Q130.7 133 130.2 132.9Q129.7 132.8 129.4 132.6',
  'Q129.1 132.3 128.8 131.8Q128.3 132.5 127.6 132.8Q126.9 133.2 126 133.2Z',
  'M126.8 131.4Q127.3 131.4 127.6 131.2Q128 131 128.2 130.7Q128.5 130.3 128.5 129.9V129.8H127',
  'Q126.7 129.8 126.5 129.9Q126.2 130 126.1 130.2Q125.9 130.3 125.9 130.6',
  'Q125.9 131.1 126.2 131.2Q126.5 131.4 126.8 131.4Z',
  'M132.8 136.3 134.4 132.7 131.3 125.6H133.9L135.6 130.2L137.3 125.6H139.8L135.2 136.3Z',
].join('');
