import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { useSettings } from '@/domain/settingsHooks';
import { useNavigation } from '@/shell/useNavigation';
import type { Transaction, TransactionGift } from '@/store/records/transaction';
import { RightArrowIcon } from '@/ui/icons/arrows';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Heading, InfoText, SectionTitle } from '@/ui/typography';
import { CodeCopyButton } from './codeCopy';
import { ReceiptRow, ReceiptTile } from './ReceiptTile';
import { RoundButton } from './RoundButton';

export type GiftProps = { record: Transaction; gift: TransactionGift };

export function GiftBlock({ record: { label, accountType }, gift }: GiftProps) {
  const navigation = useNavigation();
  const { log } = useTracking();
  const { country } = useSettings();

  const toRestaurant = accountType && accountType !== 'pass' && (
    <RoundButton
      testID="HistoryTransaction.LinkToAccount"
      accessibilityLabel={`View ${gift.groupName}`}
      icon={RightArrowIcon}
      onPress={() => {
        log('view_gift_source_info', { gift_source: gift.groupName });
        navigation.navigate('GroupDetail', { groupSlug: accountType });
      }}
    />
  );
  const copy = gift.code && !gift.claimed && (
    <CodeCopyButton testID="HistoryTransaction.CopyGiftCode" code={gift.code} />
  );

  return (
    <>
      <SectionTitle accessibilityRole="header" mt={8}>
        {label === 'Gift Chosen' ? 'Your Gift Recipient Has Chosen' : 'Your Gift'}
      </SectionTitle>
      {country !== 'NZL' && <Detail name="Balance:" text={gift.groupName} button={toRestaurant} />}
      <Detail name="Code:" text={gift.code} button={copy} />
      <Detail name="Gifted to:" text={gift.recipient} />
      <Detail name="Message:" text={gift.message} />
    </>
  );
}

type DetailProps = { name: string; text?: string; button?: ReactNode };

const Detail = ({ name, text, button }: DetailProps) =>
  text ? (
    <ReceiptTile>
      <ReceiptRow end={button || undefined}>
        <InfoText color="secondaryTextColor">{name}</InfoText>
        <Heading selectable style={styles.text}>
          {text}
        </Heading>
      </ReceiptRow>
    </ReceiptTile>
  ) : null;

const styles = StyleSheet.create({ text: { lineHeight: ResponsiveSize(24) } });
