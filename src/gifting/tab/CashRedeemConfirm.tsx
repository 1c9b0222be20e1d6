import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { BrandGroup } from '@/domain/entities';
import { haptics } from '@/platform/display/haptics';
import { AlertBody, AlertCross, AlertTitle } from '@/ui/alert/alertCard';
import { CardModal, CardModalButton } from '@/ui/alert/CardModal';
import { Image } from '@/ui/Image';
import { Seperator } from '@/ui/layout/separators';
import type { ModalProps } from '@/ui/modals';
import { useTheme } from '@/ui/theme';
import { BrandCarousel } from '@/ui/tiles/BrandCarousel';
import { ExtraBold, InfoText } from '@/ui/typography';

declare module '@/ui/modals' {
  interface ModalParams {
    CashRedeemConfirm: { group: BrandGroup; balance: string; onConfirm: () => void };
  }
}

const TITLE = 'Confirm your selection ';

/** Asks before a gift of cash is bound to one restaurant group. */
export function CashRedeemConfirm(props: ModalProps<'CashRedeemConfirm'>) {
  const { group, balance, onConfirm, ...modal } = props;
  const { tileColor } = useTheme();
  const close = () => modal.closeModal();

  useEffect(() => {
    haptics.trigger('impactMedium');
  }, []);

  return (
    <CardModal
      {...modal}
      title={TITLE}
      onPressOutside={close}
      cardStyle={{ backgroundColor: tileColor }}
    >
      <ScrollView contentContainerStyle={styles.content} tabIndex={0}>
        <Image source={group.logo} contentFit="contain" style={styles.logo} />
        <InfoText center color="secondaryTextColor">
          {`${balance} • ${group.locationsLength} Locations`}
        </InfoText>
        {group.brands.length > 1 && <BrandCarousel brands={group.brands} />}
        <Seperator />
        <View style={styles.texts}>
          <AlertTitle>{TITLE}</AlertTitle>
          <AlertBody>
            Please confirm you’d like to assign your <ExtraBold>{balance}</ExtraBold> Savora gift
            card to use at {group.name}.
          </AlertBody>
          <InfoText center color="secondaryTextColor" style={styles.note}>
            Note: Once you assign credit you can not reassign to another restaurant or group.
          </InfoText>
        </View>
      </ScrollView>
      <CardModalButton label="Done" onPress={() => modal.closeModal(onConfirm)} />
      <AlertCross onPress={close} />
    </CardModal>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingVertical: 24 },
  logo: { height: 100, marginHorizontal: 48 },
  texts: { paddingHorizontal: 20 },
  note: { marginTop: 12, lineHeight: 19 },
});
