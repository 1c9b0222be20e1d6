import { G, Path } from 'react-native-svg';
import { type IconProps, Surface } from '../icons/drawing';
import { starBadge } from '../icons/marks';
import { useTheme } from '../theme';
import { CURRENT_GLOBAL_THEME } from '../theme/themeProvider';

type RewardsStarProps = IconProps & { size?: number };

/** The badge of the rewards. */
export function RewardsStar({ size, width, height, fill, ...root }: RewardsStarProps) {
  const side = size || 25;
  return (
    <Surface viewBox="0 0 25 25" {...root} width={width || side} height={height || side}>
      <Path
        d={starBadge}
        transform="scale(1.4706)"
        fill={fill ?? CURRENT_GLOBAL_THEME.accentColor}
      />
    </Surface>
  );
}

const sparkle = 'M0-9Q1.2-1.2 9 0 1.2 1.2 0 9-1.2 1.2-9 0-1.2-1.2 0-9z';

export function RewardsStarIllustration(props: IconProps) {
  const { accentColor, fontColor } = useTheme();
  return (
    <Surface viewBox="0 0 148 111" width={148} height={111} {...props}>
      <Path d={starBadge} transform="translate(29 10.5) scale(5.294)" fill={accentColor} />
      <G fill={fontColor} opacity={0.35}>
        <Path d={sparkle} transform="translate(18 34)" />
        <Path d={sparkle} transform="translate(131 24) scale(1.3)" />
        <Path d={sparkle} transform="translate(126 84) scale(.7)" />
      </G>
    </Surface>
  );
}
