/*
 * Draws a stand-alone picture of a permission dialog, with a bell above two stacked buttons of
 * which the upper is lit and labelled.
 */
import { Path, Rect, type SvgProps } from 'react-native-svg';
import { AllowLabel, lit, PermissionDialog, unlit } from './pieces/permissionDialog';

/** What Android asks before an app may notify. */
export default function NotificationReplicaAndroid(props: SvgProps) {
  // Both buttons run from -85 to 85, so x 0 is their middle, where the label goes.
  return (
    <PermissionDialog {...props}>
      <Path d={bell} fill="#E7B84B" transform="translate(0 -32) rotate(-5)" />
      <Rect x={-85} y={-13} width={170} height={23} rx={11.5} fill={lit} />
      <AllowLabel x={0} y={4} />
      <Rect x={-85} y={18} width={170} height={23} rx={11.5} fill={unlit} />
    </PermissionDialog>
  );
}

/**
 * Drawn around 0,0, so it tilts in place before the translate lifts it.
 */
const bell =
  'M0 -10C1.2 -10 2 -9.2 2 -8.1C5 -7.2 6.6 -4.6 6.6 -1.4C6.6 2.6 7.6 4 9 5.4V6.6H-9V5.4C-7.6 4 -6.6 2.6 -6.6 -1.4C-6.6 -4.6 -5 -7.2 -2 -8.1C-2 -9.2 -1.2 -10 0 -10ZM-2.8 7.8H2.8A2.8 2.4 0 0 1 -2.8 7.8Z';
