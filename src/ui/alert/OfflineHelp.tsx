import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path, type SvgProps } from 'react-native-svg';
import { useRecommendedNetwork } from '@/domain/recommendedNetwork';
import { useBranding } from '../enterprises/appConfig';
import { ResponsiveSize } from '../theme/responsive';
import { CardTitle, InfoText } from '../typography';

/** Tells a member without a connection how to get back online at the restaurant. */
export function NetworkAlert({ enableLocationServices = false }) {
  const { appName } = useBranding();
  const { networkName } = useRecommendedNetwork();
  const tips = [
    ...(enableLocationServices ? ['Enable location services'] : []),
    `Connect to ${networkName} Wi-Fi`,
    `Ask a manager to close you out on ${appName}`,
    'Locate a stronger signal',
  ];
  return (
    <View style={styles.help}>
      <CardTitle center>You're offline</CardTitle>
      <InfoText center style={styles.explanation}>
        Connect to the internet to keep using the app. Try any one of the following:
      </InfoText>
      {tips.map((tip, index) => (
        <InfoText key={tip} style={styles.tip}>{`${index + 1}. ${tip}`}</InfoText>
      ))}
    </View>
  );
}

/** No connection: a struck-through Wi-Fi sign on a disc. */
export const NetworkWarning = ({ fill = '#F85C4A', stroke = '#FFF', ...root }: SvgProps) => (
  <Svg width={70} height={70} viewBox="0 0 70 70" {...root}>
    <Circle cx={35} cy={35} r={35} fill={fill} />
    <Path
      d="M16.5 30.5a26.5 26.5 0 0 1 37 0M22.8 37.5a17.5 17.5 0 0 1 24.4 0M29 44.3a8.8 8.8 0 0 1 12 0"
      stroke={stroke}
      strokeWidth={4}
      strokeLinecap="round"
      fill="none"
    />
    <Circle cx={35} cy={51} r={3.2} fill={stroke} />
    <Path d="M21.6 15.7 53.6 51.7" stroke={fill} strokeWidth={6} strokeLinecap="round" />
    <Path d="M19 18 51 54" stroke={stroke} strokeWidth={4} strokeLinecap="round" />
  </Svg>
);

const styles = StyleSheet.create({
  help: { alignSelf: 'stretch', paddingHorizontal: 27, marginBottom: 5 },
  explanation: { lineHeight: ResponsiveSize(21), marginVertical: 10 },
  tip: { lineHeight: ResponsiveSize(26) },
});
