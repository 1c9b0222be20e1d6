import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { useTheme } from '../theme';
import { openWebBrowser } from '../web/webLinks';

type HyperLinkProps = {
  url: string;
  label?: string;
  /** In place of the label. Without either the address itself shows. */
  children?: ReactNode;
  style?: StyleProp<TextStyle>;
  withBlueText?: boolean;
  withUnderline?: boolean;
};

/** A link in the middle of a text. Its page opens over the app. */
export function HyperLink({
  url,
  label,
  children,
  style,
  withBlueText = true,
  withUnderline = false,
}: HyperLinkProps) {
  const { borderBlue } = useTheme();
  return (
    <Text
      allowFontScaling={false}
      accessibilityRole="link"
      onPress={(event) => {
        // The text around it may do something else when it is pressed.
        event.stopPropagation();
        openWebBrowser(encodeURI(url));
      }}
      style={[
        withBlueText && { color: borderBlue },
        withUnderline && { textDecorationLine: 'underline' },
        style,
      ]}
    >
      {children ?? label ?? url}
    </Text>
  );
}
