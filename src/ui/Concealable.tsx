import { View, type ViewProps } from 'react-native';

const concealed = { 'aria-hidden': true, inert: true };

/** A view that neither the keyboard nor a screen reader reaches while it is covered or out of sight. */
export const Concealable = ({ hidden, ...view }: ViewProps & { hidden: boolean }) => (
  <View {...view} {...(hidden && concealed)} />
);
