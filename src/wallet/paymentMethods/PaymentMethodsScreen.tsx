import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { usePaymentMethods } from '@/funds/cards/usePaymentMethods';
import type { ScreenNavigation } from '@/shell/routes';
import type { PaymentMethod } from '@/store/records/user';
import type { AlertConfig } from '@/ui/alert/alertConfig';
import { useAlert } from '@/ui/alert/useAlert';
import { FirstLoad } from '@/ui/feedback/FirstLoad';
import type { ContextMenuAction } from '@/ui/modals/ContextMenu';
import { useModal } from '@/ui/modals/useModal';
import { spacing, useTheme } from '@/ui/theme';
import { SectionTitle } from '@/ui/typography';
import { WalletScreenHeader } from '../WalletScreenHeader';
import { isCardInUse } from './isCardInUse';
import { PaymentMethodList } from './PaymentMethodList';

/** The member's cards: they add, correct and remove them here, and choose the default. */
export function PaymentMethodsScreen({ navigation }: { navigation: ScreenNavigation }) {
  const { tileColor, borderBlue } = useTheme();
  const { openModal, forceOpenModal } = useModal();
  const { fromConfig, withError } = useAlert();
  const { availableCards, fetchAllCreditCards, ...changes } = usePaymentMethods();
  const [wasRead, setRead] = useState(false);
  const isKnown = wasRead || availableCards.some(({ type }) => type !== 'Native');
  const readCards = useCallback(async () => {
    if (await fetchAllCreditCards()) setRead(true);
  }, [fetchAllCreditCards]);
  // The drawer keeps the screen, so a second visit doesn't mount it.
  useFocusEffect(useCallback(() => void readCards(), [readCards]));

  async function remove({ id }: PaymentMethod) {
    try {
      if (await isCardInUse(id)) fromConfig(cardInUseAlert(navigation));
      else await changes.removeCreditCard(id);
    } catch (failure) {
      withError(failure);
    }
  }

  function showActions(method: PaymentMethod) {
    const isCard = method.type !== 'Native';
    // The menu closes after an action that gives a promise.
    const makeDefault: ContextMenuAction = {
      label: 'Set as default',
      tint: borderBlue,
      onPress: async () =>
        isCard ? changes.setDefaultCard(method.id) : changes.setNativeMethodAsDefault(method),
    };
    const forCards: ContextMenuAction[] = [
      { label: 'Edit', onPress: async () => forceOpenModal('AddCard', { card: method }) },
      { label: 'Remove', onPress: () => remove(method) },
    ];
    openModal('ContextMenu', {
      actions: [...(method.isDefault ? [] : [makeDefault]), ...(isCard ? forCards : [])],
    });
  }

  return (
    <View style={[styles.screen, { backgroundColor: tileColor }]}>
      <WalletScreenHeader
        title="Payment Methods"
        centerTitle
        showBackground={false}
        goBack={navigation.goBack}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <SectionTitle accessibilityRole="header">Linked cards</SectionTitle>
        <PaymentMethodList
          data={availableCards}
          onItemPress={showActions}
          onAddNewMethod={() => openModal('AddCard')}
        />
        {!isKnown && <FirstLoad load={readCards} />}
      </ScrollView>
    </View>
  );
}

const cardInUseAlert = (navigation: ScreenNavigation): AlertConfig => ({
  title: 'That card is currently in use',
  body: "You can't delete this payment method because it's currently being used for a Savora Pass membership. You need to change the payment method on your subscription before deleting this card.",
  status: 'error',
  showCross: true,
  actions: [
    {
      text: 'Manage Membership',
      style: 'normal',
      onPress: ({ closeModal }) => closeModal(() => navigation.navigate('UniversalSettings')),
    },
  ],
});

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: spacing.medium, padding: spacing.screenPadding, paddingBottom: 140 },
});
