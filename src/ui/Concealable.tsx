import type { Ref } from 'react';
import { View, type ViewProps } from 'react-native';

type ConcealableProps = ViewProps & { hidden: boolean; ref?: Ref<View> };

const concealed = { 'aria-hidden': true, inert: true };

/** A view that neither the keyboard nor a screen reader reaches while it is covered or out of sight. */
export const Concealable = ({ hidden, ...view }: ConcealableProps) => (
  <View {...view} {...(hidden && concealed)} />
);
