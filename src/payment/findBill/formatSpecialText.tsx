import { type StyleProp, Text, type TextStyle } from 'react-native';

/** A text of the backend, in which what stands between two stars on one line is emphasised. */
export const formatSpecialText = (
  text: string,
  emphasis: StyleProp<TextStyle>,
  plain?: StyleProp<TextStyle>,
) => (
  <Text allowFontScaling={false}>
    {text.split(/\*(.*?)\*/).map((piece, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the pieces are told apart by their place.
      <Text key={index} style={index % 2 === 1 ? emphasis : plain}>
        {piece}
      </Text>
    ))}
  </Text>
);
