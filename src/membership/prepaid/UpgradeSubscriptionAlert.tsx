import { useEffect } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { haptics } from '@/platform/display/haptics';
import { AlertBody } from '@/ui/alert/alertCard';
import { CardModal } from '@/ui/alert/CardModal';
import { Button } from '@/ui/buttons/Button';
import type { ModalProps } from '@/ui/modals';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { useHeadlineFont } from '@/ui/theme/headlineFont';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, Bold, InfoText } from '@/ui/typography';

declare module '@/ui/modals' {
  interface ModalParams {
    UpgradeSubscription: { onDismiss?: () => void };
  }
}

const TITLE = 'Want to upgrade?';

/** For a member who has used up the month's bonus. The larger plan can't be bought yet. */
export function UpgradeSubscriptionAlert({
  onDismiss,
  ...modal
}: ModalProps<'UpgradeSubscription'>) {
  const { tileColor, tileAccent, fontColor } = useTheme();
  const headline = useHeadlineFont();
  useEffect(() => haptics.trigger('impactMedium'), []);

  function dismiss() {
    modal.onClose();
    onDismiss?.();
  }

  return (
    <CardModal
      {...modal}
      title={TITLE}
      onPressOutside={modal.onClose}
      cardStyle={[styles.card, { backgroundColor: tileColor }]}
    >
      <InfoText color="secondaryTextColor" style={styles.bold}>
        YOU'VE USED ALL YOUR CREDIT
      </InfoText>
      <BaseText center accessibilityRole="header" style={[styles.title, headline]}>
        {TITLE}
      </BaseText>
      <AlertBody>
        You’ve used all your bonus credit for the month. Upgrade to a larger plan to avoid this and
        get a additional <Bold>$25 bonus</Bold> right now.
      </AlertBody>
      <View style={[styles.plan, { backgroundColor: tileAccent }]}>
        <InfoText mb={6} style={styles.bold}>
          NEXT PLAN:
        </InfoText>
        <BaseText style={styles.price}>
          <Bold color="green"> Get $350</Bold>/mo
        </BaseText>
        <BaseText style={styles.price}>for only $249/mo</BaseText>
      </View>
      <AlertActions>
        <Button
          label="Not this month"
          color="transparent"
          onPress={dismiss}
          style={[styles.button, { borderColor: fontColor }]}
          textStyle={[styles.label, { color: fontColor }]}
        />
        <Button
          label="Upgrade"
          color="yellow"
          onPress={() => {}}
          style={[styles.button, styles.borderless]}
          textStyle={styles.label}
        />
      </AlertActions>
    </CardModal>
  );
}

export const AlertActions = ({ children }: ViewProps) => (
  <View style={styles.actions}>{children}</View>
);

const styles = StyleSheet.create({
  card: { minHeight: 300, alignItems: 'center', paddingTop: 30 },
  bold: { fontFamily: fonts.bold },
  title: { marginVertical: 10, fontSize: ResponsiveSize(32), lineHeight: ResponsiveSize(40) },
  plan: { width: '86%', alignItems: 'center', padding: spacing.screenPadding, borderRadius: 8 },
  price: { fontSize: ResponsiveSize(28), lineHeight: ResponsiveSize(36) },
  actions: { width: '86%', flexDirection: 'row', gap: 8, marginVertical: 22 },
  button: { flex: 1, paddingHorizontal: 2, borderWidth: 1 },
  borderless: { borderColor: 'transparent' },
  label: { fontSize: 15 },
});
