import type { Ref } from 'react';
import { View, type ViewProps } from 'react-native';

type ConcealableProps = ViewProps & { hidden: boolean; ref?: Ref<View> };

const concealed = { 'aria-hidden': true, inert: true };

/**
 * A view that neither the keyboard nor a screen reader reaches while it is covered or out of sight.
 * Android would leave out one that only groups others, and detach all that is in it whenever it is hidden
 * or shown again.
 */
export const Concealable = ({ hidden, ...view }: ConcealableProps) => (
  <View collapsable={false} {...view} {...(hidden && concealed)} />
);
