import { Path, Rect } from 'react-native-svg';
import { drawing, Shapes } from '@/ui/icons/drawing';

const PAY =
  'M0 6.6V0h2a2 2 0 0 1 0 4H0M8.8 2.8v3.8M8.8 4.7a1.75 1.9 0 1 1-3.5 0 1.75 1.9 0 0 1 3.5 0M10.7 2.8l1.7 3.8M14.1 2.8 11.9 8c-.3.7-.6.9-1.2.9';

export const ApplePayIcon = drawing({ size: [165.52107, 105.9651] }, () => (
  <>
    <Rect
      x={2}
      y={2}
      width={161.5}
      height={102}
      rx={14}
      fill="#FFF"
      stroke="#000"
      strokeWidth={4}
    />
    <Path
      transform="translate(2 1.5) scale(4.9)"
      d="M7.8 8.3c.8 0 1.2-.4 2-.4.7 0 1.3.3 1.7.9-1.4.9-1.2 2.9.3 3.5-.4 1.1-1.2 2.2-2 2.2-.6 0-.9-.3-1.6-.3s-1 .3-1.6.3c-1 0-2.2-2-2.2-3.8 0-1.7 1.1-2.7 2.2-2.7.6 0 .9.3 1.2.3zM8.1 7.5c-.1-1.2.8-2.1 1.9-2.3.1 1.2-.8 2.3-1.9 2.3z"
      fill="#000"
    />
    <Shapes color="#000" transform="translate(73 37) scale(4.9)" lines={PAY} weight={1.1} />
  </>
));

const INK = '#3C4043';

const quarters = [
  ['#E94235', 'M23.2 14.2A6 6 0 0 0 13.6 15.8'],
  ['#FABB05', 'M13.6 15.8a6 6 0 0 0 0 5.4'],
  ['#34A853', 'M13.6 21.2a6 6 0 0 0 9.4 1.8'],
  ['#4285F4', 'M23 23a6 6 0 0 0 2-4.3h-6'],
];

export const GooglePayIcon = drawing({ size: [71, 37] }, () => (
  <>
    <Rect
      x={0.75}
      y={0.75}
      width={69.5}
      height={35.5}
      rx={17.75}
      fill="#FFF"
      stroke={INK}
      strokeWidth={1.5}
    />
    {quarters.map(([color, line]) => (
      <Path key={color} d={line} fill="none" stroke={color} strokeWidth={2.9} />
    ))}
    <Shapes color={INK} transform="translate(32.5 12) scale(1.9)" lines={PAY} weight={1} />
  </>
));
