/*
 * Stacks a hand and a phone so that the phone appears to be held. Order does the work: the palm
 * lies behind the phone, then come the caller's screen contents, and the thumb, fingers and cuff
 * go on top. It returns bare shapes without a root, so it must be placed inside an Svg, and the
 * children use the same coordinates as the phone.
 */
import type { ReactNode } from 'react';
import { G, Path, Rect } from 'react-native-svg';

/**
 * From the lightest to the darkest: a patch on the thumb, the thumb and fingers, and the palm
 * behind the phone.
 */
export const skin = { light: '#F6D3BC', plain: '#E9B18B', shaded: '#D99C74' };

type PhoneInHandProps = {
  /**
   * Fills a rectangle 3 units larger than the phone on each side, which shows as a rim.
   */
  edge: string;
  phone: string;
  cuff: string;
  /** What the phone shows. The thumb lies over it. */
  children: ReactNode;
};

/** A hand from the lower right, with a phone from 81, 23 to 173, 225. */
export const PhoneInHand = ({ edge, phone, cuff, children }: PhoneInHandProps) => (
  <>
    <Path
      d="M250 184C238 172 224 150 206 132C196 123 184 126 180 138L150 200L178 248Z"
      fill={skin.shaded}
    />
    <Rect x={78} y={20} width={98} height={208} rx={14} fill={edge} />
    <Rect x={81} y={23} width={92} height={202} rx={11} fill={phone} />
    {children}
    <Path
      d="M173 186C164 174 155 166 145 160C138 155 139 149 147 149C157 150 166 153 173 156Z"
      fill="#000000"
      opacity={0.1}
    />
    <Path
      d="M250 186C238 176 226 166 212 158C192 147 170 138 152 137C141 136 138 146 146 151C160 158 172 168 180 182C188 197 190 214 184 232L178 248Z"
      fill={skin.plain}
    />
    <Path
      d="M152 137C141 136 138 146 146 151C150 153 154 155.5 158 158C161 152 162 145 160 138Z"
      fill={skin.light}
    />
    <G fill={skin.plain}>
      <Rect x={64} y={92} width={28} height={15} rx={7.5} />
      <Rect x={61} y={110} width={32} height={15} rx={7.5} />
      <Rect x={61} y={128} width={32} height={15} rx={7.5} />
      <Rect x={65} y={146} width={25} height={14} rx={7} />
    </G>
    <G transform="translate(216 216) rotate(-42)">
      <Rect x={-50} y={-8} width={98} height={16} rx={4} fill={cuff} />
      <Rect x={-46} y={5} width={90} height={20} rx={6} fill="#5B4A62" />
    </G>
  </>
);
