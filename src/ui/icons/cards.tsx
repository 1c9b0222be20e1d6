/*
 * Draws payment cards, the marks of card brands and a shield as SVG icons. Single-colour ones come
 * from `icon`; those of several colours from `drawing`, whose callback gets the `fill` and may
 * ignore it. The brand marks are elements made once, when the module loads, and are used both on a
 * card face and alone. They are placed for a grid of 32 by 22, so whatever shows them must keep
 * that grid.
 */
import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';
import { colors } from '@/core/colors';
import { drawing, icon, placed, Shapes } from './drawing';

export const CardIcon = icon({
  size: [20, 16],
  fill: colors.yellow,
  reads: placed,
  lines: 'M4 1h12a3 3 0 0 1 3 3v8a3 3 0 0 1 -3 3h-12a3 3 0 0 1 -3 -3v-8a3 3 0 0 1 3 -3z',
  solid: 'M1 4.5h18v3H1z',
});

/**
 * There is no default colour: without a `fill` from the caller Shapes paints with "none" and
 * nothing is seen.
 */
export const CreditCardIcon = icon({
  size: [19, 15],
  lines:
    'M3.5 .9h12a2.6 2.6 0 0 1 2.6 2.6v8a2.6 2.6 0 0 1 -2.6 2.6h-12a2.6 2.6 0 0 1 -2.6 -2.6v-8a2.6 2.6 0 0 1 2.6 -2.6zM4.3 10.7h2M9.2 10.7h2',
  solid: 'M1 3.9h17v3.2H1z',
  weight: 1.8,
});

/**
 * The callback takes no colour, so a caller's `fill` changes nothing here. The chip and the two
 * bars are holes, which is why their outlines run against the clock.
 */
export const CardRewardsIcon = drawing({ size: [22.714, 18.333] }, () => (
  <Shapes
    color="#F5C018"
    solid="M4.93 1.21A.5 .5 0 0 1 5.87 1.21L6.82 3.69A.5 .5 0 0 0 7.11 3.98L9.59 4.93A.5 .5 0 0 1 9.59 5.87L7.11 6.82A.5 .5 0 0 0 6.82 7.11L5.87 9.59A.5 .5 0 0 1 4.93 9.59L3.98 7.11A.5 .5 0 0 0 3.69 6.82L1.21 5.87A.5 .5 0 0 1 1.21 4.93L3.69 3.98A.5 .5 0 0 0 3.98 3.69zM13 3h7.2a2.5 2.5 0 0 1 2.5 2.5v10.3a2.5 2.5 0 0 1-2.5 2.5H5.5A2.5 2.5 0 0 1 3 15.8v-3.1a7.9 7.9 0 0 0 10-9.7zM16.7 6a.9 .9 0 0 0 -.9 .9v1.4a.9 .9 0 0 0 .9 .9h2.2a.9 .9 0 0 0 .9 -.9v-1.4a.9 .9 0 0 0 -.9 -.9zM7 14.25A.65 .65 0 0 0 7 15.55L11.6 15.55A.65 .65 0 0 0 11.6 14.25zM14.6 14.25A.65 .65 0 0 0 14.6 15.55L18.9 15.55A.65 .65 0 0 0 18.9 14.25z"
  />
));

/**
 * The outline stops at 9.5 along the bottom and at 7 down the right side, which leaves the three
 * dots free. The last dot ends at 20.8 + 3.2 = 24, the width of the box.
 */
export const CVVIcon = icon({
  size: [24, 18],
  fill: colors.yellow,
  lines: 'M22.9 7V4a3 3 0 0 0-3-3H4a3 3 0 0 0-3 3v10a3 3 0 0 0 3 3h5.5',
  solid:
    'M1 4.2h21.9v3H1zM12 14.2a1.6 1.6 0 1 1 3.2 0 1.6 1.6 0 0 1 -3.2 0zM16.4 14.2a1.6 1.6 0 1 1 3.2 0 1.6 1.6 0 0 1 -3.2 0zM20.8 14.2a1.6 1.6 0 1 1 3.2 0 1.6 1.6 0 0 1 -3.2 0z',
});

/**
 * A border is drawn half inside and half outside its shape. Starting at 0.5 with a width of 31, it
 * fills the 32 points exactly and is not cut off.
 */
const Face = ({ color = '#fff', border = '#D9D9D9' }) => (
  <Rect x={0.5} y={0.5} width={31} height={21} rx={3.5} fill={color} stroke={border} />
);

/**
 * The mark is a finished element, not a function, so it keeps its own colours whatever `fill` the
 * icon gets.
 */
const cardFace = (mark: ReactNode, color?: string) =>
  drawing({ size: [32, 22] }, () => (
    <>
      <Face color={color} />
      {mark}
    </>
  ));

/**
 * The slant is applied before the shift. It moves the feet of the letters, at 6.6, about 1.4 to
 * the left, while their tops stay in place.
 */
const visa = (
  <Shapes
    color="#1A3FC4"
    transform="translate(6.3 7.7) skewX(-12)"
    lines="M0 0l2.8 6.6L6 0M8.3 0v6.6M15 .8C13.4-.4 11 0 11 1.7c0 2 4 1.3 4 3.3 0 1.9-2.7 2.2-4.3 .8M16.9 6.6 19.7 0l2.8 6.6M18 4.7h3.5"
    weight={1.7}
  />
);
/**
 * The last path is the overlap and must come after both circles to lie on top. The centres are
 * 3.75 from x = 16 and the radius is 6.25, so the circles cross 5 above and below the middle, at y
 * = 6 and 16.
 */
const mastercard = (
  <>
    <Circle cx={12.25} cy={11} r={6.25} fill="#EB001B" />
    <Circle cx={19.75} cy={11} r={6.25} fill="#F79E1B" />
    <Path d="M16 6a6.25 6.25 0 0 1 0 10 6.25 6.25 0 0 1 0-10z" fill="#FF5F00" />
  </>
);
const amex = (
  <Shapes
    color="#fff"
    lines="M4 14.2 6.4 7.8l2.4 6.4M4.9 12.3h3M11 14.2V7.8l2.6 3.7 2.6-3.7v6.4M22 7.8h-3.2v6.4H22M18.8 11h2.8M24 7.8l4.4 6.4M28.4 7.8 24 14.2"
    weight={1.4}
  />
);
const applePay = (
  <>
    <Path
      d="M7.8 8.3c.8 0 1.2-.4 2-.4.7 0 1.3.3 1.7.9-1.4.9-1.2 2.9.3 3.5-.4 1.1-1.2 2.2-2 2.2-.6 0-.9-.3-1.6-.3s-1 .3-1.6.3c-1 0-2.2-2-2.2-3.8 0-1.7 1.1-2.7 2.2-2.7.6 0 .9.3 1.2.3zM8.1 7.5c-.1-1.2.8-2.1 1.9-2.3.1 1.2-.8 2.3-1.9 2.3z"
      fill="#000"
    />
    <Shapes
      color="#000"
      lines="M14.6 14V7.4h2a2 2 0 0 1 0 4h-2M23.4 10.2V14M23.4 12.1a1.75 1.9 0 1 1-3.5 0 1.75 1.9 0 0 1 3.5 0M25.3 10.2l1.7 3.8M28.7 10.2l-2.2 5.2c-.3.7-.6.9-1.2.9"
      weight={1.1}
    />
  </>
);

export const VisaCardIcon = cardFace(visa);
export const MastercardCardIcon = cardFace(mastercard);
export const ApplePayIcon = cardFace(applePay);

/**
 * Reads only size, `fill` and `style`; other props, such as a testID, do not reach the drawing.
 */
export const AmexCardIcon = drawing({ size: [32, 22], reads: placed }, () => (
  <>
    <Face color="#1F72CD" />
    {amex}
  </>
));

/**
 * Without a face the mark keeps its place in the grid, so there is an empty margin round it.
 */
export const VisaIcon = drawing({ size: [32, 22] }, () => visa);
export const MastercardIcon = drawing({ size: [32, 22] }, () => mastercard);
/**
 * The letters are white and need the blue ground even without the bordered face.
 */
export const AmexIcon = drawing({ size: [32, 22] }, () => (
  <G>
    <Rect width={32} height={22} rx={4} fill="#1F72CD" />
    {amex}
  </G>
));

/**
 * The stripe runs from 1 to 31, so it ends where the border begins on either side.
 */
export const GenericCardIcon = drawing({ size: [32, 22], fill: colors.subtleGrey }, (fill) => (
  <>
    <Face />
    <Shapes color={fill} solid="M1 5h30v4H1z" lines="M5 15.5h6M22 15.5h5" />
  </>
));

export const AddCardIcon = drawing({ size: [32, 22], fill: colors.midnight }, (fill) => (
  <>
    <Face />
    <Shapes color={fill} lines="M16 6.5v9M11.5 11h9" />
  </>
));

/**
 * `soft` adds half its thickness all round: the shield reaches from 1 to 29 in a box of 30. The
 * tick stays white whatever the `fill`.
 */
export const SecurityShieldIcon = drawing({ size: [30, 30], fill: colors.green }, (fill) => (
  <>
    <Shapes
      color={fill}
      solid="M15 2c3 2.2 6.6 3.4 10.5 3.5V14c0 6.4-4.3 11.4-10.5 14C8.8 25.4 4.5 20.4 4.5 14V5.5C8.4 5.4 12 4.2 15 2z"
      soft={2}
    />
    <Shapes color="#fff" lines="m10.2 15 3.4 3.4 6.4-7" weight={2.4} />
  </>
));
