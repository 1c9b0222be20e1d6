// The pages for a location where the app can't find the bill, or can't take the order.
import { type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useUser } from '@/domain/member/useUser';
import { LocationIllustration } from '@/illustrations/Location';
import { OrderIllustration } from '@/illustrations/Order';
import {
  KeyboardAvoidButton,
  MAX_KEYBOARD_AVOID_BUTTON_HEIGHT,
} from '@/ui/buttons/KeyboardAvoidButton';
import { SCREEN_WIDTH } from '@/ui/theme';
import { BlockTitle, Label } from '@/ui/typography';
import { performModalAction } from '@/ui/web/webLinks';
import type { ServiceNotice } from '../bill/locationConfig';
import { useLocationRedemptionConfigSuspense } from '../bill/locationConfigQuery';
import type { PayPageProps } from '../transaction/payPages';
import { FerncliffBadge } from './FerncliffBadge';

const isPartner = (group?: { name: string }) => group?.name.includes('Ferncliff');

export function UnsupportedProvider({ transaction, closeModal }: PayPageProps) {
  const { group, location, setIssueFlag } = transaction;
  const notice = useLocationRedemptionConfigSuspense(location?.id)?.checkout?.disabledModal;
  useEffect(() => setIssueFlag(), [setIssueFlag]);
  return (
    <NoticePage
      {...notice}
      picture={isPartner(group) ? <FerncliffBadge /> : <LocationIllustration />}
      title={notice?.title || "We don't currently support this venue"}
      text={notice?.text || 'Try a different location or ask your server for help.'}
      hasButton={Boolean(notice?.button)}
      closeModal={closeModal}
    />
  );
}

export function OrderRedirect({ transaction: { group, location }, closeModal }: PayPageProps) {
  const notice = useLocationRedemptionConfigSuspense(location?.id)?.order?.redirectModal;
  if (!notice) return null;
  return (
    <NoticePage
      {...notice}
      picture={
        isPartner(group) ? <FerncliffBadge width={0.7 * SCREEN_WIDTH} /> : <OrderIllustration />
      }
      hasButton
      closeModal={closeModal}
    />
  );
}

type NoticePageProps = Partial<ServiceNotice> & {
  picture: ReactNode;
  hasButton: boolean;
  closeModal: () => void;
};

function NoticePage({ picture, hasButton, closeModal, ...notice }: NoticePageProps) {
  const member = useUser();
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        {picture}
        <BlockTitle center accessibilityRole="header" style={styles.title}>
          {notice.title}
        </BlockTitle>
        <Label center color="secondaryTextColor" style={styles.text}>
          {notice.text}
        </Label>
      </ScrollView>
      {hasButton && (
        <KeyboardAvoidButton
          visible
          label={notice.button || undefined}
          onPress={() =>
            performModalAction(closeModal, notice.action, notice.passContact ? member : undefined)
          }
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 32,
    paddingBottom: 32 + MAX_KEYBOARD_AVOID_BUTTON_HEIGHT,
  },
  title: { marginTop: 32, marginBottom: 12, lineHeight: 30 },
  text: { lineHeight: 22 },
});
