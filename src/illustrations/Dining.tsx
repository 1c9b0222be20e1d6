/*
 * Draws two people on stools who lift their glasses across a bar, in a light or a dark palette.
 * DiningIllustration turns the type and the optional fill into a palette, and Scene hands that
 * palette to each part. The parts share one space of 336 by 240, so a hand, its glass and the
 * counter line up by coordinates alone. Depth comes purely from the order of painting, in Scene as
 * well as inside each figure.
 */
import Svg, { Circle, Ellipse, G, Path, Rect, type SvgProps } from 'react-native-svg';
import { colors } from '@/core/colors';
import { skin } from './pieces/PhoneInHand';

/**
 * The type is a plain string from the caller, not read from the theme. Exactly 'light' gives the
 * light picture; anything else, a missing type included, gives the dark one.
 */
type DiningProps = Pick<SvgProps, 'width' | 'height' | 'style' | 'fill'> & { type?: string };

/** A couple who raise their glasses at a bar. */
export function DiningIllustration({ type, fill, width = 252, height = 180, style }: DiningProps) {
  // Scene is laid out for 336 by 240. The dark branch shrinks it by .75 to 252 by 180, which is
  // its viewBox, so both pictures come out equally large at the default size.
  return type === 'light' ? (
    <Svg {...{ width, height, style }} viewBox="0 0 336 240">
      <Scene {...light(fill)} />
    </Svg>
  ) : (
    <Svg {...{ width, height, style }} viewBox="0 0 252 180">
      <G transform="scale(.75)">
        <Scene {...dark(fill)} />
      </G>
    </Svg>
  );
}

/**
 * Here the caller's fill reaches the drinks and nothing else. The leg outlines take the shaded
 * skin tone, so they pass for soft shadow.
 */
const light = (fill: SvgProps['fill']) => ({
  blob: '#FBF0DA',
  smallBlobs: '#F7DCC6',
  floor: '#EBDDC6',
  furniture: '#5B4A62',
  glass: '#B9C4E0',
  trousers: '#332F55',
  farTrouserLeg: '#242140',
  shoes: '#7A4A2E',
  hisHair: '#332340',
  herHair: '#5A3226',
  bar: colors.white,
  legOutlines: skin.shaded,
  drinks: fill ?? colors.yellow,
});

/**
 * Here the fill reaches four places: her hair, the bar, the outlines of her legs and the drinks.
 * Without it, hair and drinks are yellow while bar and outlines share midnightLight.
 */
const dark = (fill: SvgProps['fill']) => ({
  blob: '#1B151E',
  smallBlobs: '#151017',
  floor: '#110D13',
  furniture: '#0A070B',
  glass: '#8C7B97',
  trousers: colors.black,
  farTrouserLeg: '#060407',
  shoes: '#DAD9DE',
  hisHair: '#6B4632',
  herHair: fill ?? colors.yellow,
  bar: fill ?? colors.midnightLight,
  legOutlines: fill ?? colors.midnightLight,
  drinks: fill ?? colors.yellow,
});

/**
 * A union of what both functions return, so a part can destructure a key only if light and dark
 * both have it. Add a new colour to both.
 */
type Palette = ReturnType<typeof light | typeof dark>;

/**
 * The bar comes first, so that arms can rest on its counter, and she comes last, in front of him.
 * Her mirror sends x to 336 - x: the stool drawn from 47 to 93 appears from 243 to 289. The mirror
 * also flips the tilt of her glass, so the two glasses lean towards each other.
 */
const Scene = (palette: Palette) => (
  <>
    <Path
      d="M20 150C6 104 24 44 80 20C122 2 158 16 196 10C258 0 314 40 320 106C324 152 312 204 276 224H66C40 210 28 178 20 150Z"
      fill={palette.blob}
    />
    <Path
      d="M4 52C2 38 14 26 26 28C38 31 36 46 28 56C20 66 6 64 4 52ZM308 196C310 182 324 174 331 182C338 191 332 208 321 211C312 213 307 205 308 196Z"
      fill={palette.smallBlobs}
    />
    <Ellipse cx={168} cy={225} rx={146} ry={6} fill={palette.floor} />
    <Bar {...palette} />
    <Stool {...palette} />
    <Man {...palette} />
    {/* She is drawn in his place, and mirrored. */}
    <G transform="translate(336 0) scale(-1 1)">
      <Stool {...palette} />
      <Woman {...palette} />
    </G>
  </>
);

/**
 * Counter and base are both centred on x 168, the axis of the mirror in Scene: 96 + 144 / 2 and
 * 128 + 80 / 2. Move them off it and the bar stands nearer to one guest.
 */
const Bar = ({ furniture, bar }: Palette) => (
  <>
    <Rect x={128} y={126} width={80} height={99} rx={2} fill={furniture} />
    <Rect x={132} y={128} width={72} height={91} fill={bar} />
    <Rect x={96} y={118} width={144} height={10} rx={3} fill={furniture} />
    <Rect x={99} y={120.5} width={138} height={3} rx={1.5} fill={bar} />
  </>
);

/**
 * The legs end at y 225, level with the foot of the bar and the middle of the floor's ellipse. The
 * stool is painted before its guest, who covers the seat.
 */
const Stool = ({ furniture }: Palette) => (
  <G fill={furniture}>
    <Rect x={47} y={154} width={46} height={8} rx={4} />
    <Path d="M54 160H58.5L48 225H44.5ZM81.5 160H86L95.5 225H92Z" />
    <Rect x={49} y={197} width={42} height={3.2} />
  </G>
);

/**
 * Kept out of the palettes, so neither the type nor the fill changes it. The shaded tone serves
 * the far sleeve and the back, the light one the collar and cuffs.
 */
const shirt = { plain: '#2F80F5', shaded: '#2165CE', light: '#6AA6FA' };

/**
 * Painted from the far side to the near one: far leg, near leg, mug, far arm, body, near arm,
 * head. The mug has to precede the far hand, or it would cover the fingers that hold it. Each
 * sleeve follows its forearm and hides the upper end, and the body then hides the far shoulder.
 */
const Man = (palette: Palette) => (
  <>
    <Path d="M88 146L108 148L88 189L78 185Z" fill={palette.farTrouserLeg} />
    <Path
      d="M78 185L88 189C90 193 95 195 98 197C100 199 98.5 201 96 200.5L76 195C74.5 192 76 188 78 185Z"
      fill={palette.shoes}
    />
    <Path
      d="M51 131H92L111 134C119 135.5 122 142 120.5 149L112 199H101L102 154L65 155C53 155 49 145 51 131Z"
      fill={palette.trousers}
    />
    <Path
      d="M101 199H112C114 203 120 205 124 207C126.5 208.5 126 211.5 123 211.5L100 209.5C99 206 99.5 202 101 199Z"
      fill={palette.shoes}
    />

    <BeerMug {...palette} />
    <Path d="M107 95L128 75L134 80L119 103C114 110 103 104 107 95Z" fill={skin.shaded} />
    <Path
      d="M127 77C126 71 130 65 136 65C140 65 142 68 142 72C142 78 138 82 132 82Z"
      fill={skin.plain}
    />
    <Path d="M82 71C92 72 103 84 112 92L104 104C96 99 87 94 81 88Z" fill={shirt.shaded} />
    <Path d="M109 89L113 92.5L105 105L100.5 102Z" fill={shirt.light} />

    <Path d="M71 53L83 59L82.5 74L69 71Z" fill={skin.shaded} />
    <Path
      d="M68 67C72 70 78 72 83 70C91 74 95 84 94 98C93.5 110 92 121 93 133C80 138 62 138 50.5 134C50.5 120 52 104 54 90C55.5 78 60 70 68 67Z"
      fill={shirt.plain}
    />
    <Path
      d="M61 88C64 100 69 112 76 120C70 127 60 130 50.6 130C51 116 53 98 55 86Z"
      fill={shirt.shaded}
    />
    <Path d="M69 64.5L81 71L77.5 77L66 68.5ZM81 71L83.5 68L87.5 74.5L85 76Z" fill={shirt.light} />
    <Path
      d="M75 105L84 101L87.5 107.5L112 111C117 108.5 124 111 126 115C126.7 117 125 118 123 118H85C78 118 77 113 75 105Z"
      fill={skin.plain}
    />
    <Path d="M61 81C64 73 74 74 77 81L86 102L73 108C68 100 59 89 61 81Z" fill={shirt.plain} />
    <Path d="M71 103.5L85 97.5L87 102.5L73.5 108.5Z" fill={shirt.light} />

    <Path
      d="M68 44C68 35 75 31 82 32C89 33 92 38 91.5 45C91.5 49 91.5 52 91 55C90 60 88 63 83.5 63C77 63 68 55 68 44Z"
      fill={skin.plain}
    />
    <Path
      d="M70 57C64 50 62 39 68 32C72 27 80 25 87 27C91 28 94 27 96 25C98 32 94 38 88 38.5C85 38.7 82 38 80.5 39C81 42 80 46 78.5 49L74 48C74 52 73 55 70 57Z"
      fill={palette.hisHair}
    />
    <Circle cx={75.5} cy={48.5} r={3} fill={skin.shaded} />
  </>
);

/**
 * Drawn around its own middle, so the tilt turns it on the spot. The handle reaches 18 to the
 * left, to about x 132, where the hand in Man is drawn; move one and the other must follow. The
 * foam comes last to cover the straight top of the drink.
 */
const BeerMug = ({ glass, drinks }: Palette) => (
  <G transform="translate(150 70) rotate(10)">
    <Path
      d="M-10-14H11V11A4 4 0 0 1 7 15H-6A4 4 0 0 1-10 11V9H-13A5 5 0 0 1-18 4V-4A5 5 0 0 1-13-9H-10Z"
      fill={glass}
    />
    <Path d="M-8-12H9V10A2 2 0 0 1 7 12H-6A2 2 0 0 1-8 10Z" fill={drinks} />
    <Path d="M-4.5-4h2V8h-2zM3.5-4h2V8h-2z" fill={colors.white} fillOpacity={0.45} />
    <Path
      d="M-9-10A4.2 4.2 0 0 1-7-18A5.5 5.5 0 0 1 2-19.5A4.5 4.5 0 0 1 9-18A4.2 4.2 0 0 1 10-10H7V-7A2 2 0 0 1 3-7V-10Z"
      fill={colors.white}
    />
  </G>
);

/**
 * Fixed like the shirt, whatever the palette.
 */
const skirt = { plain: '#16A99B', shaded: '#0E8A80' };

/**
 * She faces right here, as Man does, and Scene turns her round. The long hair is painted first so
 * that it falls behind neck and back, and the fringe after the face. The leg outlines are strips
 * 0.6 wide that repeat the left edges of the legs, so a change to a leg's curve needs the same
 * change in its strip. The cocktail precedes the hand that closes round its stem.
 */
const Woman = (palette: Palette) => (
  <>
    <Path
      d="M68 35C66 24 55 21 48 29C42 36 46 46 44 56C43 62 40 66 36 69C48 71 57 63 58 51C58.5 44 59 39 63 38Z"
      fill={palette.herHair}
    />

    <Path
      d="M94 144L108 146C106 158 98 170 88 186L94 197L90 199L82 187C85 176 88 160 94 144Z"
      fill={skin.shaded}
    />
    <HighHeel transform="translate(84.5 186) rotate(12)" fill="#C93F45" />
    <Path
      d="M94 135L111 136C117 137 119.5 142 118.5 148C117 162 113 178 111 195L119 207L115 209L105.5 196C105.5 184 102 168 106 151L94 152Z"
      fill={skin.plain}
    />
    <Path
      d="M106 151C102 168 105.5 184 105.5 196H104.9C104.7 184 101.3 168 105.3 151Z"
      fill={palette.legOutlines}
    />
    <Path
      d="M94 144C88 160 85 176 82 187H81.4C84.3 176 87.3 160 93.3 144Z"
      fill={palette.legOutlines}
    />
    <HighHeel transform="translate(107.5 195)" fill={colors.red} />

    <Cocktail {...palette} />
    <Path
      d="M83 76C90 75 100 90 110 97L134 79L138 83L115 105C112 108 108 108 105 106C96 100 86 92 81 85Z"
      fill={skin.shaded}
    />
    <Path
      d="M132 81C133 76 138 73 143 74C147 75 148 78 146 81C143 85 138 86 135 85Z"
      fill={skin.plain}
    />

    <Path d="M73 56L82 61L81.5 71L86 75L84 86L66 78L66 74L72 70Z" fill={skin.shaded} />
    <Path
      d="M69 72C73 78 79 80 84.5 74C88 79 94 86 93.5 93C93 99 87 102 85.5 116H62C64 106 60 96 60.5 86C61 79 63 74 69 72Z"
      fill={colors.white}
    />
    <Path d="M61 92C65 100 69 108 76 116H62C63.5 108 62 100 61 92Z" fill="#E6E1E8" />
    <Path
      d="M62 115H85.5C86 122 89 128 94 131L104 133.5C105 141 103 149 99 155H65C53 155 50 145 53 134C55 126 60 121 62 115Z"
      fill={skirt.plain}
    />
    <Path
      d="M62 115H85.5L86 119H60.3ZM52 141C60 150 82 151 101.5 150L99 155H65C56 155 52 149 52 141Z"
      fill={skirt.shaded}
    />
    <Path
      d="M64 82C64 75 73 74 75.5 81L84 109L110 113C115 110.5 121 112 124 115.5C125 117 124 118 122 118H83C79 118 77 116 75.5 113C71 103 64 91 64 82Z"
      fill={skin.plain}
    />

    <Path
      d="M69 47C69 39 74 35 81 35.5C88 36 91 41 91 48C91 57 88 64 83 64C77 64 69 57 69 47Z"
      fill={skin.plain}
    />
    <Path
      d="M72 58C65 53 63 43 68 36C73 30 83 30 88 35C86 42 81 47 76 49C76 53 75 56 72 58Z"
      fill={palette.herHair}
    />
    <Path d="M82 32C90 32 94 39 91.5 47C89 44 85 41 83 38Z" fill={palette.herHair} />
    <Rect
      x={63}
      y={31}
      width={4}
      height={9}
      rx={2}
      transform="rotate(35 65 35.5)"
      fill={colors.red}
    />
    <Circle cx={76} cy={51} r={2.6} fill={skin.shaded} />
    <Circle cx={76} cy={55.5} r={1.5} fill={colors.white} />
  </>
);

/** Drawn from the ankle. */
const HighHeel = (shoe: { transform: string; fill: string }) => (
  <Path
    d="M-2.5 0C1 3 4 10 9 10.5L11 9.5L16 13.5C17 15 16 15.5 15 15.5H7C4 15 2 9-1 7L-1.5 15.5H-3L-4.5 5C-4.5 3-3.5 1-2.5 0Z"
    {...shoe}
  />
);

/**
 * The origin lies where bowl meets stem, and the stem runs down from it into the hand drawn in
 * Woman. The red stick starts in the drink and ends at -24.5, above the rim at -17.
 */
const Cocktail = ({ glass, drinks }: Palette) => (
  <G transform="translate(145 70) rotate(10)">
    <Path d="M-14-17H14L1.2-1V15L8 17V18.5H-8V17L-1.2 15V-1Z" fill={glass} />
    <Path d="M-9.5-14H9.5L0-2.5Z" fill={drinks} />
    <Path d="M-1-8L-9-24L-8-24.5L0-8.5Z" fill={colors.red} />
    <Circle cx={-2} cy={-11} r={2.3} fill={colors.red} />
  </G>
);
