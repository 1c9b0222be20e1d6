/*
 * Draws a permission dialog whose two buttons sit side by side along the bottom, the right one lit
 * and labelled, under two bars in place of text.
 */
import { Path, Rect, type SvgProps } from 'react-native-svg';
import { AllowLabel, lit, PermissionDialog, unlit } from './pieces/permissionDialog';

/** What an Apple phone asks before an app may notify. */
export default function NotificationReplicaApple(props: SvgProps) {
  // The buttons meet at x 0, and 48.75 is the middle of the right one's 97.5.
  return (
    <PermissionDialog width={202.32519} viewBox="0 0 202.32519 155.000115" {...props}>
      <Path d="M-97.5 9H0V54H-81.5A16 16 0 0 1 -97.5 38Z" fill={unlit} />
      <Path d="M97.5 9H0V54H81.5A16 16 0 0 0 97.5 38Z" fill={lit} />
      <AllowLabel x={48.75} y={37} />
      <Rect x={-73.5} y={-34} width={147} height={10} rx={5} fill={unlit} />
      <Rect x={-55} y={-16} width={110} height={6} rx={3} fill={unlit} />
    </PermissionDialog>
  );
}
