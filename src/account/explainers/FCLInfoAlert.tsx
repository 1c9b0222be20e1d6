import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { haptics } from '@/platform/display/haptics';
import { Target } from '@/store/target';
import { CardModal, CardModalButton } from '@/ui/alert/CardModal';
import { useBranding } from '@/ui/enterprises/appConfig';
import type { ModalProps } from '@/ui/modals';
import { spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BlockTitle, Label } from '@/ui/typography';
import { OrderAheadDiagram } from './OrderAheadDiagram';

declare module '@/ui/modals' {
  interface ModalParams {
    FCLInfo: { status?: string };
  }
}

const orderAhead =
  'Ferncliff requires you to order ahead using their app, or the Order button below instead of ordering at the counter.';

/** The partner's restaurants take no payment at the counter. */
export function FCLInfoAlert({ status, ...modal }: ModalProps<'FCLInfo'>) {
  const { backgroundColor, tileColor } = useTheme();
  const title = `How to use ${useBranding().appName} here`;
  const body = Target.select({
    tolvo: `${orderAhead} Just use your Tolvo login when checking out via Savora`,
    default: orderAhead,
  });
  useEffect(
    () => haptics.trigger(status === 'error' ? 'notificationError' : 'notificationSuccess'),
    [status],
  );

  return (
    <CardModal
      {...modal}
      title={title}
      onPressOutside={modal.onClose}
      cardStyle={{ backgroundColor }}
    >
      <ScrollView bounces={false}>
        <View role="img" aria-label="Order on your phone, then pick up" style={styles.diagram}>
          <OrderAheadDiagram />
        </View>
        <View style={[styles.texts, { backgroundColor: tileColor }]}>
          <BlockTitle center accessibilityRole="header">
            {title}
          </BlockTitle>
          <Label center style={styles.body}>
            {body}
          </Label>
        </View>
      </ScrollView>
      <CardModalButton label="Done" onPress={() => modal.closeModal()} />
    </CardModal>
  );
}

const styles = StyleSheet.create({
  diagram: { alignItems: 'center', paddingVertical: 24 },
  texts: { gap: spacing.small, paddingVertical: 24, paddingHorizontal: spacing.screenPadding },
  body: { lineHeight: ResponsiveSize(20) },
});
