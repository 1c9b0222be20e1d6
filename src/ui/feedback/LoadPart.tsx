import { StyleSheet, View } from 'react-native';
import { Touchable } from '../Touchable';
import { spacing, useTheme } from '../theme';
import { Bold, InfoText } from '../typography';
import type { LoadStateProps } from './LoadState';
import { Spinner } from './Spinner';

type LoadPartProps = LoadStateProps & {
  /** What is missing, in the plural: "The highlights". */
  name: string;
};

/** A `LoadState` for one part of a screen that shows other things already. */
export function LoadPart({ name, query: { error, isPaused, refetch }, style }: LoadPartProps) {
  const { separatorColor, fontColor } = useTheme();
  const look = [styles.part, { borderColor: separatorColor }, style];
  if (!error && !isPaused)
    return (
      <View style={look}>
        <Spinner size={25} color={fontColor} />
      </View>
    );
  return (
    <Touchable accessibilityRole="button" onPress={() => void refetch()} style={look}>
      <InfoText center color="secondaryTextColor" style={styles.words}>
        {name} didn’t load. <Bold>Tap to try again.</Bold>
      </InfoText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  part: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 72,
    padding: spacing.screenPadding,
    borderWidth: 1,
    borderRadius: 12,
  },
  words: { lineHeight: 20 },
});
