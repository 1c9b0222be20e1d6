import { StyleSheet, View } from 'react-native';
import { DangerIcon } from '@/ui/icons/marks';
import { useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { NotificationInner } from '@/ui/tiles/NotificationInner';
import { InfoText } from '@/ui/typography';

export const AskAManager = () => (
  <View style={styles.warning}>
    <NotificationInner
      type="warning"
      icon={<DangerIcon width={25} height={25} fill="white" />}
      title="Are you at the restaurant right now?"
      description="If possible, ask a manager to close you out."
    />
  </View>
);

/** For members in New Zealand. */
export function VynTitle() {
  const { type, tileAccent, borderColor } = useTheme();
  const outline = type === 'light' && { borderWidth: 1, borderColor };
  return (
    <View style={[styles.tile, { backgroundColor: tileAccent }, outline]}>
      <InfoText style={styles.paragraph}>
        We pass your entire transaction (less standard 3% processing fees) back to participating
        small business owners. That's why we're always sorry to hear that a vendor hasn't accepted
        your credit. While all vendors have signed-up voluntarily, it's possible this one may need
        some retraining.
      </InfoText>
      <InfoText style={styles.paragraph}>
        We want to ensure that you are able to show support moving forward. Let us know below so we
        can contact the owner!
      </InfoText>
    </View>
  );
}

const styles = StyleSheet.create({
  warning: { flexDirection: 'row', alignItems: 'center', paddingVertical: 6 },
  tile: { gap: 12, padding: 16, borderRadius: 12 },
  paragraph: { lineHeight: ResponsiveSize(20) },
});
