/*
 * Draws a storefront with a mouse holding a spoon in front, in colours that follow the theme. The
 * chosen set goes whole to Storefront, and its mouse colour also to the figure passed as a child.
 */
import { memo } from 'react';
import { G, Path, type SvgProps } from 'react-native-svg';
import { useTheme } from '@/ui/theme';
import { Storefront } from './pieces/Storefront';

/**
 * Shared by both sets, so the gold parts look alike in either theme.
 */
const golds = {
  knob: '#F3B900',
  awning: '#F3B900',
  valance: '#D9A500',
  leftSparkle: '#F3B900',
  rightSparkle: '#F3B900',
};

const light = {
  ...golds,
  blob: '#C9CEF2',
  shadow: '#D3D5E5',
  leaf: '#A7AFD3',
  stem: '#8F97BF',
  plinth: '#C3C7DD',
  step: '#D9DBEA',
  wall: '#F6F6FC',
  shade: '#DFE1F0',
  frame: '#A3A9C9',
  door: '#6E769E',
  glass: '#BCC6F4',
  glint: '#E4E8FF',
  mouse: '#3F4463',
};

/**
 * Typed after light, so a key missing here fails to compile.
 */
const dark: typeof light = {
  ...golds,
  blob: '#3D3144',
  shadow: '#110D13',
  leaf: '#4A3E52',
  stem: '#5A4D62',
  plinth: '#17111A',
  step: '#3A3040',
  wall: '#4B404F',
  shade: '#3B313F',
  frame: '#2A2130',
  door: '#1B151E',
  glass: '#2E2534',
  glint: 'rgba(255, 255, 255, 0.14)',
  mouse: '#0D0A0E',
};

/** A small restaurant, where there is none to show. */
export const LocationIllustration = memo((props: SvgProps) => {
  // The theme is read inside the memo, so a change of theme redraws the picture even with equal
  // props.
  const colors = useTheme().type === 'dark' ? dark : light;
  return (
    <Storefront {...props} colors={colors}>
      <MouseWithSpoon fill={colors.mouse} />
    </Storefront>
  );
});

/**
 * The feet are at y 20, so the translate stands them at 116.
 */
const MouseWithSpoon = ({ fill }: { fill: string }) => (
  <G transform="translate(57 96)" fill={fill}>
    <Path d="M4.5 20C2.5 17 4 12.5 7 10.5C6 9.5 5.8 8.5 6 7.5A2.6 2.6 0 1 1 8.5 5C10 5 11.5 6.2 13.2 7.6C12.5 9 11.3 9.7 10.3 10L11 12L14.5 11.5V13L11.3 14C12 16 12 18 11.5 20Z" />
    <Path d="M4.5 19.8C.5 20 -.5 16.5 1 13.5L1.6 13.8C.5 16.5 1.5 19 4.5 18.8Z" />
    <Path d="M14.2 20V6.6A2.3 3.3 0 1 1 15.4 6.6V20Z" />
  </G>
);
