import { DateTime } from 'luxon';
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/core/money';
import { LoadState } from '@/ui/feedback/LoadState';
import { ScrollView } from '@/ui/layout/flex';
import { Seperator } from '@/ui/layout/separators';
import type { ModalProps } from '@/ui/modals';
import { Modal, ModalHeader } from '@/ui/modals/Modal';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { Heading, InfoText, Label, SectionTitle, Title } from '@/ui/typography';
import type { Referral } from './referralsQuery';
import { useReferrals } from './useReferrals';

declare module '@/ui/modals' {
  interface ModalParams {
    ReferralList: object;
  }
}

/** The friends whom the member has invited, and what that has earned. */
export function ReferralListModal(modal: ModalProps<'ReferralList'>) {
  const { backgroundColor, tileColor } = useTheme();
  const { pendingCount, completedCount, earned, pending, completed, firstRead } = useReferrals();

  return (
    <Modal {...modal} style={{ backgroundColor }}>
      <ModalHeader title="Your Referrals" closeModal={modal.closeModal} />
      {firstRead ? (
        <LoadState query={firstRead} />
      ) : (
        // Nothing in it takes the focus, and a keyboard has to scroll it too.
        <ScrollView tabIndex={0} alwaysBounceVertical={false} contentContainerStyle={styles.page}>
          <View style={[styles.band, { backgroundColor: tileColor }]}>
            <Counter value={pendingCount} label="Pending" />
            <Counter value={completedCount} label="Complete" />
            <Counter value={formatCurrency(earned, false)} label="Earned" color="green" />
          </View>
          {pendingCount > 0 && <ListTitle title="Pending" />}
          <PendingList referrals={pending} />
          {completedCount > 0 && <ListTitle title="Complete" />}
          <ReferralBox referrals={completed} Row={CompletedRow} />
        </ScrollView>
      )}
    </Modal>
  );
}

type CounterProps = { value: number | string; label: string; color?: string };

const Counter = ({ value, label, color }: CounterProps) => (
  <View accessible style={styles.counter}>
    <Title color={color}>{value}</Title>
    <InfoText color={color}>{label}</InfoText>
  </View>
);

const ListTitle = ({ title }: { title: string }) => (
  <SectionTitle accessibilityRole="header" mt={28} mh={spacing.screenPadding}>
    {title}
  </SectionTitle>
);

export const PendingList = ({ referrals }: { referrals: Referral[] }) => (
  <ReferralBox referrals={referrals} Row={PendingRow} />
);

type ReferralBoxProps = { referrals: Referral[]; Row: (referral: Referral) => ReactNode };

function ReferralBox({ referrals, Row }: ReferralBoxProps) {
  const { type, tileColor, borderColor } = useTheme();
  const borderWidth = type === 'light' ? 1 : 0;
  return (
    <View style={[styles.box, { backgroundColor: tileColor, borderColor, borderWidth }]}>
      {referrals.map((referral, index) => (
        <Fragment key={referral.id}>
          {index > 0 && <Seperator />}
          <Row {...referral} />
        </Fragment>
      ))}
    </View>
  );
}

const PendingRow = ({ name, userAccountCreated_at, claimedAt }: Referral) => (
  <Friend
    name={name}
    news={dated('Account Created', userAccountCreated_at) ?? dated('Claimed', claimedAt)}
  />
);

const CompletedRow = ({ name, referrerBonusReceivedAt, earnedBonusLabel }: Referral) => (
  <Friend name={name} news={dated('Bonus Received', referrerBonusReceivedAt)}>
    <Heading color="green">{earnedBonusLabel || '$0'}</Heading>
  </Friend>
);

function dated(event: string, time = ''): string | undefined {
  const date = DateTime.fromISO(time);
  return date.isValid ? `${event} ${date.toFormat('MMM d, yyyy')}` : undefined;
}

type FriendProps = { name: string; news?: string; children?: ReactNode };

const Friend = ({ name, news, children }: FriendProps) => (
  <View accessible style={styles.row}>
    <View style={styles.texts}>
      <Label style={styles.name}>{name}</Label>
      {news && <InfoText color="secondaryTextColor">{news}</InfoText>}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  page: { paddingBottom: 60 },
  band: { flexDirection: 'row', paddingVertical: 24 },
  counter: { flex: 1, alignItems: 'center', gap: 6 },
  box: {
    marginTop: 12,
    marginHorizontal: spacing.screenPadding,
    paddingHorizontal: spacing.screenPadding,
    borderRadius: 12,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 16 },
  texts: { flex: 1, gap: 6 },
  name: { fontFamily: fonts.bold },
});
