/*
 * Draws a tilted payment card with a shadow and sparkles. CardIllustration reads the theme and
 * passes its props to one of two memoised drawings, which are exported too, for a look that
 * ignores the theme. Both compose the same shadow, card and sparkles and differ in the paint they
 * hand down.
 */
import { memo } from 'react';
import Svg, { Ellipse, G, Path, Rect, type SvgProps } from 'react-native-svg';
import { colors } from '@/core/colors';
import { useSimpleThemeType } from '@/ui/theme/themeType';

/**
 * Height is no prop here: a width of 94.5 on the light card halves the drawing and centres it in a
 * height of 140.
 */
type Drawing = Pick<SvgProps, 'fill' | 'width' | 'style'>;

/** A payment card. Its `fill` is the colour of the card. */
export const CardIllustration = (drawing: Drawing) =>
  useSimpleThemeType() === 'light' ? <CardLightMemo {...drawing} /> : <CardDarkMemo {...drawing} />;

export const CardLightMemo = memo(({ fill = '#CDCDCD', width = 189, style }: Drawing) => (
  <Svg {...{ width, style }} height={140} viewBox="0 0 189 140">
    <Shadow fill="#CFCFD4" opacity={0.404} />
    <TiltedCard fill={fill} markOpacity={1} />
    <Sparkles fill="#DEDDDD" />
  </Svg>
));

/**
 * A given fill colours both card and sparkles and drops the edge; without one, the midnight card
 * gets a faint white edge.
 */
export const CardDarkMemo = memo(({ fill, width = 186, style }: Drawing) => (
  <Svg {...{ width, style }} height={141} viewBox="0 0 186 141">
    <Shadow fill={colors.black} opacity={0.2} />
    <TiltedCard fill={fill ?? colors.midnight} markOpacity={0.298} hasEdge={!fill} />
    <Sparkles fill={fill ?? colors.yellow} />
  </Svg>
));

const Shadow = (paint: Pick<SvgProps, 'fill' | 'opacity'>) => (
  <Ellipse cx={94} cy={133} rx={62} ry={6} {...paint} />
);

type TiltedCardProps = Pick<SvgProps, 'fill'> & {
  markOpacity: number;
  /** For a card of nearly the colour of the page behind it. */
  hasEdge?: boolean;
};

/**
 * Drawn around 0,0 so that it tilts about its middle. The edge is 144 by 92 behind a card of 140
 * by 88, so 2 units show all round.
 */
const TiltedCard = ({ fill, markOpacity, hasEdge }: TiltedCardProps) => (
  <G transform="translate(93.5 64) rotate(-8)">
    {hasEdge && (
      <Rect
        x={-72}
        y={-46}
        width={144}
        height={92}
        rx={14}
        fill={colors.white}
        fillOpacity={markOpacity}
      />
    )}
    <Path
      d="M-58-44H58A12 12 0 0 1 70-32V32A12 12 0 0 1 58 44H-58A12 12 0 0 1-70 32V-32A12 12 0 0 1-58-44Z"
      fill={fill}
    />
    <Path d={line + rings + capsules} fill={colors.white} fillOpacity={markOpacity} />
  </G>
);

// Holes run against the clock, so that the rings stay solid where they cross.
const line = 'M-56-32H56A1.25 1.25 0 0 1 56-29.5H-56A1.25 1.25 0 0 1-56-32Z';
/**
 * Each ring is 23 wide, so the first spans -57 to -34 and the second, from -43, overlaps it by 9.
 */
const rings = [-57, -43]
  .map(
    (left) =>
      `M${left}-4a11.5 11.5 0 1 1 23 0 11.5 11.5 0 1 1-23 0zm2.5 0a9 9 0 1 0 18 0 9 9 0 1 0-18 0z`,
  )
  .join('');
/**
 * The round ends reach 5 beyond the straight part: the first capsule spans -57 to -28.
 */
const capsules = [-52, -17, 18]
  .map(
    (left) =>
      `M${left} 22h19a5 5 0 0 1 0 10h-19a5 5 0 0 1 0-10zm0 2.2a2.8 2.8 0 0 0 0 5.6h19a2.8 2.8 0 0 0 0-5.6z`,
  )
  .join('');

/**
 * Reaches 6 units each way from 0,0, so the translate in Sparkles gives its middle.
 */
const plus =
  'M-1.2-4.8a1.2 1.2 0 0 1 2.4 0v3.6h3.6a1.2 1.2 0 0 1 0 2.4H1.2v3.6a1.2 1.2 0 0 1-2.4 0V1.2h-3.6a1.2 1.2 0 0 1 0-2.4h3.6z';

const Sparkles = ({ fill }: Pick<SvgProps, 'fill'>) => (
  <G fill={fill}>
    <Path d={plus} transform="translate(22 14) scale(1.1)" />
    <Path d={plus} transform="translate(176 26) scale(.8)" />
    <Path d={plus} transform="translate(9 94) scale(.8)" />
    <Path d={plus} transform="translate(174 110) scale(1.1)" />
  </G>
);
