/*
 * Draws pins, maps, shops and ways of travel. Simple shapes are built once at module load by icon,
 * and the map, store and bike outlines are shared constants, moved by a transform where they
 * appear a second time. ClusterPin and DirectionsIcon work from their own props on rendering: the
 * first layers a shadow, a head, a rim and a number, the second picks one of two finished icons.
 */
import { memo } from 'react';
import type { ColorValue } from 'react-native';
import { Circle, Path, Text } from 'react-native-svg';
import { colors } from '@/core/colors';
import { fonts } from '@/ui/theme';
import { discIcon, drawing, type IconProps, icon, Shapes, Surface, sized } from './drawing';

/**
 * The eye is wound against the outline, so it is a hole and shows what lies behind the pin.
 */
export const PinIcon = icon({
  size: [18, 23],
  fill: '#fff',
  solid:
    'M9 0a9 9 0 0 1 9 9c0 5-3.9 9.3-7.3 13.2a2.2 2.2 0 0 1-3.4 0C3.9 18.3 0 14 0 9a9 9 0 0 1 9-9zM5.6 9a3.4 3.4 0 1 0 6.8 0 3.4 3.4 0 0 0 -6.8 0z',
});

export const PinOutlineIcon = icon({
  size: [20, 27],
  fill: '#FFF',
  lines:
    'M10 1a9 9 0 0 1 9 9c0 5.2-4.3 10.4-7.7 15a1.6 1.6 0 0 1-2.6 0C5.3 20.4 1 15.2 1 10a9 9 0 0 1 9-9zM6.5 10a3.5 3.5 0 1 1 7 0 3.5 3.5 0 0 1 -7 0z',
});

type ClusterPinProps = IconProps & { count?: number | string; textColor?: ColorValue };

/**
 * A round head of radius 16.5 centered near (20.9, 16.5), with a short tip. ClusterPin draws it
 * five times: three shadows, the head and the rim.
 */
const clusterPin = 'M15.4 32.1a16.5 16.5 0 1 1 10.9 0l-4.6 4.9a1.2 1.2 0 0 1-1.7 0z';

/** A pin for several places at once, with their number in its head. */
export function ClusterPin({ count, fill, stroke, textColor, ...props }: ClusterPinProps) {
  const { width = 34, height = 43, ...root } = props;
  // Also serves the rim and the number when stroke or textColor is missing, so a number that
  // should stand out from the head needs its own textColor.
  const color = fill ?? 'none';
  return (
    <Surface viewBox="0 0 42 46" fill="none" {...root} width={width} height={height}>
      {/* Filters don't draw on every device: three outlines, one within the other, blur as well. */}
      {[6, 3.5, 1].map((spread) => (
        <Path
          key={spread}
          d={clusterPin}
          transform="translate(0 4)"
          fill="#000"
          stroke="#000"
          strokeWidth={spread}
          opacity={0.09}
        />
      ))}
      <Path d={clusterPin} fill={color} />
      <Path
        d={clusterPin}
        transform="translate(1.26 1.1) scale(.9395)"
        stroke={stroke ?? color}
        strokeWidth={2.1}
      />
      <Text
        x={21}
        y={21}
        textAnchor="middle"
        fontFamily={fonts.bold}
        fontSize={14}
        fontWeight="bold"
        fill={textColor ?? color}
      >
        {count}
      </Text>
    </Surface>
  );
}

const map = 'M2.5 6.5 9 3.5l6 3 6.5-3v14L15 20.5l-6-3-6.5 3zM9 3.5v14M15 6.5v14';

export const MapIcon = icon({ size: [24, 24], fill: colors.yellow, lines: map });

export const MyLocationIcon = icon({
  size: [24, 24],
  fill: '#FFF',
  lines: 'M5 12a7 7 0 1 1 14 0 7 7 0 0 1 -14 0zM12 2v3M12 19v3M2 12h3M19 12h3',
  solid: 'M9 12a3 3 0 1 1 6 0 3 3 0 0 1 -6 0z',
});

export const CurrentPositionIcon = icon({
  size: [24, 24],
  fill: colors.yellow,
  solid: 'M20.5 3.5 14 20.5l-3.1-7.4L3.5 10z',
  soft: 2,
});

/**
 * The radius of 8.9 plus half the weight of 2 makes 9.9, so the ring just fits in the 20-unit box.
 * The hub is a hole of radius 1.2 in the needle.
 */
export const CompassIcon = memo(
  icon({
    size: [20, 20],
    grid: 'fixed',
    reads: sized,
    fill: colors.yellow,
    lines: 'M1.1 10a8.9 8.9 0 1 1 17.8 0 8.9 8.9 0 0 1 -17.8 0z',
    solid:
      'M13.27 5.93A.6 .6 0 0 1 14.07 6.73L11.79 11.51A.6 .6 0 0 1 11.51 11.79L6.73 14.07A.6 .6 0 0 1 5.93 13.27L8.21 8.49A.6 .6 0 0 1 8.49 8.21zM8.8 10a1.2 1.2 0 1 0 2.4 0 1.2 1.2 0 0 0 -2.4 0z',
    weight: 2,
  }),
);

export const GlobeIcon = icon({
  size: [24, 24],
  fill: colors.yellow,
  lines:
    'M2 12a10 10 0 1 1 20 0 10 10 0 0 1 -20 0zM2 12h20M12 2c-5.3 5.8-5.3 14.2 0 20M12 2c5.3 5.8 5.3 14.2 0 20',
});

export const HomeIcon = icon({
  size: [24, 24],
  fill: colors.yellow,
  lines: 'M4 10v9a2 2 0 0 0 2 2h12a2 2 0 0 0 2-2v-9M1.8 11.8 12 2.8l10.2 9M9.5 21v-6h5v6',
});

const store =
  'M12 2h36a4 4 0 0 1 3.8 2.7L58.5 19H1.5L8.2 4.7A4 4 0 0 1 12 2zM1.5 22h12.75v2.5a6.37 6.37 0 0 1-12.75 0zM16.25 22h12.25v2.5a6.12 6.12 0 0 1-12.25 0zM31.5 22h12.25v2.5a6.12 6.12 0 0 1-12.25 0zM45.75 22H58.5v2.5a6.37 6.37 0 0 1-12.75 0z M6 34.5h5.5V42h37v-7.5H54V51a3.5 3.5 0 0 1-3.5 3.5h-41A3.5 3.5 0 0 1 6 51z';

export const StoreIcon = icon({ size: [60, 56], fill: '#998E9D', solid: store });

/**
 * The scale turns the 60 by 56 outline into about 17.14 by 16. The offset centers that in the
 * width of 18: (18 - 17.14) / 2 = .43.
 */
export const StoreIconV2 = drawing({ size: [18, 16], fill: colors.yellow }, (fill) => (
  <Shapes solid={store} color={fill} transform="translate(.43 0) scale(.2857)" />
));

export const MarketIcon = memo(
  icon({
    size: [14, 12],
    grid: 'fixed',
    reads: sized,
    fill: colors.yellow,
    solid:
      'M2.2 0h1.5L3 4.5a1.5 1.5 0 0 1-3 0zM4.6 0h2v4.5a1.45 1.45 0 0 1-2.9 0zM7.4 0h2l.9 4.5a1.45 1.45 0 0 1-2.9 0zM10.3 0h1.5L14 4.5a1.5 1.5 0 0 1-3 0zM1.2 7.3h11.6V11a1 1 0 0 1-1 1H2.2a1 1 0 0 1-1-1z',
  }),
);

const bike = {
  lines:
    'M1 14a4.8 4.8 0 1 1 9.6 0 4.8 4.8 0 0 1 -9.6 0zM17.4 14a4.8 4.8 0 1 1 9.6 0 4.8 4.8 0 0 1 -9.6 0zM5.8 14 10.3 6.5h8.8L13.8 14zM13.8 14 9.8 4M7.8 4h4M22.2 14 18.2 2.5h3.3',
  weight: 1.8,
};
export const BikeIcon = icon({ size: [28, 20], fill: '#1B151E', ...bike });
/**
 * Moves the bike without scaling it: half of its 28 units plus 7 puts its middle at x = 21.
 */
export const BikeCircleIcon = discIcon(
  { ...bike, transform: 'translate(7 10.5)' },
  colors.midnight,
  colors.yellow,
);

export const WalkingIcon = icon({
  size: [20, 20],
  fill: colors.yellow,
  solid: 'M9.5 2.3a2 2 0 1 1 4 0 2 2 0 0 1 -4 0z',
  lines:
    'm10.5 6.7-1.2 5.1 3.1 2.5 1 4.3M9.2 12.3l-1.2 3.1-2.4 3.2M5.6 10.3l1.2-2.8 3.7-1.1 2 2.9 2.9 1.1',
  weight: 2.2,
});

export const DrivingIcon = icon({
  size: [20, 20],
  fill: colors.yellow,
  solid:
    'M5.2 3.3h9.6a2 2 0 0 1 1.9 1.3L18 8.5a3 3 0 0 1 1.2 2.4v6.3a1 1 0 0 1-1 1h-1.4a1 1 0 0 1-1-1v-1.1H4.2v1.1a1 1 0 0 1-1 1H1.8a1 1 0 0 1-1-1v-6.3A3 3 0 0 1 2 8.5l1.3-3.9a2 2 0 0 1 1.9-1.3zM4.54 8.2A.3 .3 0 0 0 4.82 8.6L15.18 8.6A.3 .3 0 0 0 15.46 8.2L14.47 5.4A.3 .3 0 0 0 14.19 5.2L5.81 5.2A.3 .3 0 0 0 5.53 5.4zM3.1 12.2a1.3 1.3 0 1 0 2.6 0 1.3 1.3 0 0 0 -2.6 0zM14.3 12.2a1.3 1.3 0 1 0 2.6 0 1.3 1.3 0 0 0 -2.6 0z',
});

/**
 * A distance of 1 gives the walking icon and 1.2 the driving one; null or undefined gives the
 * driving one too. distance is taken out of the props, so the chosen icon doesn't receive it.
 */
type DirectionsIconProps = IconProps & {
  /** In miles. */
  distance?: number | null;
};

/** How a member would go there: up to a mile on foot. */
export const DirectionsIcon = ({ distance, ...props }: DirectionsIconProps) =>
  distance && distance <= 1 ? <WalkingIcon {...props} /> : <DrivingIcon {...props} />;

/**
 * The outline of the van breaks off 2.7 units to either side of a wheel's center, at 4.3 and 9.7
 * round x = 7 and at 15.3 and 20.7 round x = 18. The wheels have a radius of 2.2, so a wheel that
 * moves or grows needs new end points.
 */
export const DeliveryIcon = icon({
  size: [24, 24],
  fill: colors.yellow,
  lines:
    'M4.3 18H3.5A1.5 1.5 0 0 1 2 16.5V6.5A1.5 1.5 0 0 1 3.5 5H14v13H9.7M14 9h4.2L22 13v5h-1.3M14 18h1.3M4.8 18.3a2.2 2.2 0 1 1 4.4 0 2.2 2.2 0 0 1 -4.4 0zM15.8 18.3a2.2 2.2 0 1 1 4.4 0 2.2 2.2 0 0 1 -4.4 0z',
});

/**
 * The offset brings the middle of the 24-unit map to the center of the disc: 12 + 9 = 21. The fill
 * colors the map, while the disc stays midnight.
 */
export const MapCircleIcon = drawing({ size: [42, 42], fill: colors.yellow }, (fill) => (
  <>
    <Circle cx={21} cy={21} r={21} fill={colors.midnight} />
    <Shapes lines={map} color={fill} transform="translate(9 9)" />
  </>
));
