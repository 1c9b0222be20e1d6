import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import type { ModalControls } from '@/ui/modals';
import { ModalHeader } from '@/ui/modals/Modal';
import { ModalSheet, noHandle } from '@/ui/modals/ModalSheet';
import { useModalTitle } from '@/ui/modals/modalTitle';
import { useTheme } from '@/ui/theme';
import { FilterFooter, type FilterFooterProps, FOOTER_HEIGHT } from './FilterFooter';

type FilterSheetProps = FilterFooterProps & {
  modal: ModalControls;
  /** For screen readers. Only a full sheet shows it. */
  title: string;
  /** As tall as the screen allows, with a header. Otherwise as tall as its content. */
  full?: boolean;
  children: ReactNode;
};

/** The frame of every filter sheet. Its content scrolls only where it doesn't fit. */
export function FilterSheet({ modal, title, full, children, ...footer }: FilterSheetProps) {
  const { tileColor, insets } = useTheme();
  const tallest = useSafeAreaFrame().height - insets.top;
  useModalTitle(title);

  return (
    <ModalSheet {...modal} handleComponent={noHandle} snapPoints={full ? [tallest] : undefined}>
      {full && <ModalHeader portalize={false} title={title} closeModal={modal.closeModal} />}
      <BottomSheetScrollView
        showsVerticalScrollIndicator={false}
        style={{ backgroundColor: tileColor }}
        contentContainerStyle={styles.content}
      >
        {children}
      </BottomSheetScrollView>
      <FilterFooter {...footer} />
    </ModalSheet>
  );
}

const styles = StyleSheet.create({
  content: { minHeight: 400, paddingTop: 8, paddingBottom: FOOTER_HEIGHT + 10 },
});
