import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { InfoIcon } from '../icons';
import { useTheme } from '../theme';
import { InfoText } from '../typography';

type ErrorAnchorProps = { children?: ReactNode; style?: StyleProp<ViewStyle> };

/** What is wrong with the field above, which it points at. */
export function ErrorAnchor({ children, style }: ErrorAnchorProps) {
  const { red, white } = useTheme();
  return (
    <AnchorContainer style={style} role="alert" accessibilityLiveRegion="polite">
      <Svg width={17} height={9} style={styles.pointer}>
        <Path d="M8.5 0 17 9H0z" fill={red} />
      </Svg>
      <ErrorBackground>
        <InfoIcon fill={white} />
        <InfoText color="white" style={styles.text}>
          {children}
        </InfoText>
      </ErrorBackground>
    </AnchorContainer>
  );
}

export const AnchorContainer = ({ style, ...view }: ViewProps) => (
  <View {...view} style={[styles.container, style]} />
);

export function ErrorBackground({ style, ...view }: ViewProps) {
  const { red } = useTheme();
  return <View {...view} style={[styles.box, { backgroundColor: red }, style]} />;
}

const styles = StyleSheet.create({
  container: { marginTop: 4 },
  pointer: { marginLeft: 20 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: -1,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
  },
  text: { flex: 1, marginLeft: 5, lineHeight: 18 },
});
