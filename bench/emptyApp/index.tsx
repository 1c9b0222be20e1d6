import { registerRootComponent } from 'expo';
import { Text, View } from 'react-native';

// The yardstick of the app's start: the same tools, and nothing to do.
registerRootComponent(() => (
  <View>
    <Text>Ready</Text>
  </View>
));
