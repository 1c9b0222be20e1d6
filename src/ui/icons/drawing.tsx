import type { ReactNode } from 'react';
import { type ColorValue, View } from 'react-native';
import Svg, { Circle, G, Path, type SvgProps } from 'react-native-svg';

/** `width` and `height` size the box, `fill` colours the glyph, `style` places it. */
export type IconProps = SvgProps;

type Canvas = {
  /** The box in points, when the caller gives no other. */
  size: [width: number, height: number];
  /** The drawing's own coordinates, when they differ from its box. "fixed": it never scales. */
  grid?: [width: number, height: number] | 'fixed';
  fill?: string;
  /** The only props that the icon reads. Absent: the drawing's root takes them all. */
  reads?: readonly (keyof IconProps)[];
};

export const sized = ['fill', 'width', 'height'] as const;
export const placed = [...sized, 'style'] as const;

type Color = ColorValue | undefined;

/**
 * The drawing's root. A role belongs on a view around it: in a browser the role "button" makes the
 * element a button, and that draws no shapes.
 */
export function Surface({ accessibilityRole, ...svg }: IconProps) {
  if (!accessibilityRole) return <Svg {...svg} />;
  const { accessibilityLabel, testID, style, ...drawn } = svg;
  return (
    <View {...{ accessibilityRole, accessibilityLabel, testID, style }}>
      <Svg {...drawn} />
    </View>
  );
}

/** An icon of any shapes. They are drawn in the colour that they are handed, or in their own. */
export function drawing(canvas: Canvas, draw: (fill: Color) => ReactNode) {
  const { size, grid = size, reads } = canvas;
  const viewBox = grid === 'fixed' ? undefined : `0 0 ${grid[0]} ${grid[1]}`;

  return (props: IconProps) => {
    const given = reads ? pick(props, reads) : props;
    const { width = size[0], height = size[1], fill = canvas.fill, ...root } = given;
    return (
      <Surface viewBox={viewBox} fill="none" {...root} width={width} height={height}>
        {draw(fill)}
      </Surface>
    );
  };
}

const pick = (props: IconProps, names: readonly (keyof IconProps)[]): IconProps =>
  Object.fromEntries(names.map((name) => [name, props[name]]));

/** Path data of one colour. Holes run against the clock, all other outlines with it. */
export type Glyph = {
  solid?: string;
  lines?: string;
  /** How thick the lines are. */
  weight?: number;
  /** A line of this thickness round the solid shapes takes the edge off their corners. */
  soft?: number;
};

type ShapesProps = Glyph & { color: Color; transform?: string };

export function Shapes({ solid, lines, weight = 2, soft, color = 'none', transform }: ShapesProps) {
  return (
    <G transform={transform} strokeLinecap="round" strokeLinejoin="round">
      {solid && <Path d={solid} fill={color} stroke={soft ? color : 'none'} strokeWidth={soft} />}
      {lines && <Path d={lines} fill="none" stroke={color} strokeWidth={weight} />}
    </G>
  );
}

/** An icon of one colour: nearly all are. */
export const icon = ({ solid, lines, weight, soft, ...canvas }: Canvas & Glyph) =>
  drawing(canvas, (fill) => <Shapes {...{ solid, lines, weight, soft }} color={fill} />);

type DiscIconProps = IconProps & { circleFill?: ColorValue; iconFill?: ColorValue };

/** A glyph on a disc, each with a colour of its own. */
export function discIcon(glyph: Omit<ShapesProps, 'color'>, disc: string, color: string) {
  const size = 42;
  return ({ circleFill = disc, iconFill = color, ...props }: DiscIconProps) => {
    const { width = size, height = size, ...root } = props;
    return (
      <Surface viewBox={`0 0 ${size} ${size}`} {...root} fill="none" width={width} height={height}>
        <Circle cx={size / 2} cy={size / 2} r={size / 2} fill={circleFill} />
        <Shapes {...glyph} color={iconFill} />
      </Surface>
    );
  };
}
