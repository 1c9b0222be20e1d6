import { View, type ViewProps } from 'react-native';

/** Keeps what stands inside out of recordings of the screen's use. The recorder goes by the name. */
export const ReplayMask = (view: ViewProps) => <View {...view} testID="amp-mask" />;
