import Svg, { Circle, G, Path, type SvgProps } from 'react-native-svg';
import { colors } from '@/core/colors';
import { useThemeType } from '@/ui/theme/themeType';

const paper = 'M3 0h48a3 3 0 0 1 3 3v61a6 6 0 0 1-6 6H3a3 3 0 0 1-3-3V3a3 3 0 0 1 3-3z';
const items = 'M8.5 15.5h21M8.5 24.5h21M8.5 33.5h21M8.5 45.5h21';
const prices = 'M39.5 15.5h5M39.5 24.5h5M39.5 33.5h5';

export const ReceiptWithCheckmark = (props: SvgProps) => (
  <Svg width={104} height={113} viewBox="0 0 104 113" {...props}>
    <Circle
      cx={49.5}
      cy={49.5}
      r={37.5}
      fill={useThemeType() === 'dark' ? colors.midnight : '#E4E4E4'}
    />
    <G transform="rotate(-4 49.5 49.5) translate(22.5 14.5)" strokeLinecap="round">
      <Path d={paper} fill={colors.white} stroke="#E8E8E8" />
      <Path d={items + prices} stroke="#E5E5E5" strokeWidth={5} />
      <G transform="translate(46.215 62.771) rotate(2)">
        <Circle r={14.6747058} fill={colors.teal} />
        <Path
          d="m-6.2.4 4.2 4.2 8.2-8.8"
          fill="none"
          stroke={colors.white}
          strokeWidth={3}
          strokeLinejoin="round"
        />
      </G>
    </G>
  </Svg>
);
