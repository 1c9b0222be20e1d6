/*
 * Places a held phone with a white screen and a green tick on a soft backdrop. The caller's extra
 * contents are drawn before the tick, so the tick covers them where they meet. Phone, contents and
 * tick are tilted and scaled as one group, so callers give coordinates for the upright phone.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, G, Path, Rect, type SvgProps } from 'react-native-svg';
import { useTheme } from '@/ui/theme';
import { PhoneInHand } from './PhoneInHand';

type VerifiedPhoneProps = SvgProps & {
  /** The middle of the green tick. */
  tick: [x: number, y: number];
  /** What else the screen shows, which lies from 86, 38 to 168, 196. */
  children?: ReactNode;
};

/** A phone in a hand, with a confirmation on its screen. */
export function VerifiedPhone({ tick: [x, y], children, ...drawing }: VerifiedPhoneProps) {
  // The theme changes only the two tones below. The phone's body, its screen and the tick look the
  // same in both.
  const isDark = useTheme().type === 'dark';
  // Also fills the three marks at the foot of the phone, which therefore look like holes through
  // to the backdrop.
  const backdrop = isDark ? '#0D0A0E' : '#F7D3BA';
  // Shared by the outer patches of the background and the rim of the phone.
  const edge = isDark ? '#201923' : '#F5DDCB';
  return (
    <Svg width={262.895} height={259.463} viewBox="0 0 262.895 259.463" fill="none" {...drawing}>
      <Path
        d="M196 14C226 4 258 30 260 66C262 98 240 120 214 112C180 102 166 26 196 14ZM6 152C2 130 22 116 42 124C62 132 66 164 50 182C34 198 10 178 6 152ZM22 214C26 206 38 206 40 214C42 222 30 228 24 224C21 222 20 218 22 214Z"
        fill={edge}
      />
      <Path
        d="M28 134C10 90 30 38 80 20C130 2 196 18 222 62C248 106 244 172 204 204C164 236 52 210 28 134Z"
        fill={backdrop}
      />
      <G transform="translate(5 17) scale(.92) rotate(-10 127 124)">
        <PhoneInHand edge={edge} phone="#332340" cuff="#E9E4EE">
          <Rect x={86} y={38} width={82} height={158} rx={3} fill="#FFFFFF" />
          {children}
          <Circle cx={x} cy={y} r={15} fill="#2FB67C" />
          <Path
            d={`M${x - 7.5} ${y + 0.5}L${x - 5} ${y - 2}L${x - 2} ${y + 1}L${x + 5} ${y - 6}L${x + 7.5} ${y - 3.5}L${x - 2} ${y + 6}Z`}
            fill="#FFFFFF"
          />
          <Rect x={94} y={180} width={66} height={8} rx={4} fill="#D8D3DB" />
          <Circle cx={104} cy={210} r={4.5} fill={backdrop} />
          <Path d="M122.5 205.5H131.5V214.5H122.5ZM150 205L155.5 214.5H144.5Z" fill={backdrop} />
        </PhoneInHand>
      </G>
    </Svg>
  );
}
