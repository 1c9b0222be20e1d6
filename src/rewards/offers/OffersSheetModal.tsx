/*
 * Lists offers in a bottom sheet, each as a tile that opens its offer when pressed. The offers
 * arrive as the modal's params, and their number decides at which heights the sheet can rest.
 */
import { BottomSheetFlatList } from '@gorhom/bottom-sheet';
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import type { Offer } from '@/store/records/wallet';
import type { ModalProps } from '@/ui/modals';
import { ModalHeader } from '@/ui/modals/Modal';
import { ModalSheet } from '@/ui/modals/ModalSheet';
import { spacing, useTheme } from '@/ui/theme';
import { OfferTile } from './OfferTile';
import { useOpenOffer } from './useOpenOffer';

/**
 * Declaration merging adds this modal to the shared params, which is what gives
 * ModalProps<'OffersSheet'> its offers.
 */
declare module '@/ui/modals' {
  interface ModalParams {
    OffersSheet: { offers: Offer[] };
  }
}

/** The offers that the member can use at one restaurant. */
export function OffersSheetModal({ offers, ...modal }: ModalProps<'OffersSheet'>) {
  const { insets } = useTheme();
  const openOffer = useOpenOffer();
  // The sheet stops below the top inset: a frame of 800 with an inset of 50 gives 750.
  const fullHeight = useSafeAreaFrame().height - insets.top;
  // One or two offers get a stop at half height besides the full one. From three on, there is only
  // the full height.
  const fitsHalf = offers.length <= 2;
  // The sheet settles anew for each new list.
  const snapPoints = useMemo(
    () => (fitsHalf ? ['50%', fullHeight] : [fullHeight]),
    [fitsHalf, fullHeight],
  );
  return (
    <ModalSheet
      {...modal}
      snapPoints={snapPoints}
      handleComponent={() => (
        <ModalHeader portalize={false} title="Available Rewards" closeModal={modal.closeModal} />
      )}
    >
      <BottomSheetFlatList
        data={offers}
        keyExtractor={({ id }: Offer) => String(id)}
        renderItem={({ item }: { item: Offer }) => (
          <OfferTile offer={item} onPress={() => openOffer(item)} style={styles.tile} />
        )}
        contentContainerStyle={{ paddingTop: 16, paddingBottom: insets.bottom }}
      />
    </ModalSheet>
  );
}

const styles = StyleSheet.create({ tile: { marginBottom: spacing.small } });
