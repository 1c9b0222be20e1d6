/*
 * Collects the modals that the gallery can open: some of the app's own, and samples made here to
 * show sheets of different heights, a long list and a stack of pages. `modals` is the registry
 * that goes to the `ModalProvider`, and `useSamples` opens the samples by their key in it. Each
 * sample receives the modal controls as props, hands them on to `Modal` or `ModalSheet`, and
 * closes itself through `closeModal`.
 */
import { BottomSheetFlatList } from '@gorhom/bottom-sheet';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckoutHelpModal } from '@/account/explainers/CheckoutHelpModal';
import { FCLInfoAlert } from '@/account/explainers/FCLInfoAlert';
import { LegacyPaymentAlert } from '@/account/explainers/LegacyPaymentAlert';
import { wait } from '@/core/async';
import { UniversalFAQModal } from '@/membership/sales/UniversalFAQs';
import { AlertModal } from '@/ui/alert/AlertModal';
import { ask } from '@/ui/alert/ask';
import { Button } from '@/ui/buttons/Button';
import { FormTextField } from '@/ui/fields/FormTextField';
import type { ModalControls, ModalRegistry } from '@/ui/modals';
import { ContextMenu } from '@/ui/modals/ContextMenu';
import { Modal, ModalHeader, ModalLoadingContent } from '@/ui/modals/Modal';
import { ModalSheet } from '@/ui/modals/ModalSheet';
import { useModalTitle } from '@/ui/modals/modalTitle';
import { useModal } from '@/ui/modals/useModal';
import { Pager } from '@/ui/pager/Pager';
import type { PagerConfig, PagerPageProps } from '@/ui/pager/pagerTypes';
import { Touchable } from '@/ui/Touchable';
import { Heading, Label } from '@/ui/typography';
import { ExternalBrowserModal } from '@/ui/web/ExternalBrowserModal';

const long =
  'A sheet is dragged down or closed by a press beside it, and moves out of the way of the keyboard.';

/**
 * `closeModal` is taken out of the props, so `Modal` gets just the rest and the header and the
 * button do the closing. The button wraps the call in a function of its own, which keeps arguments
 * of the press from reaching `closeModal`.
 */
const TallSheet = ({ closeModal, ...sheet }: ModalControls) => (
  <Modal {...sheet}>
    <ModalHeader title="A sheet with a title too long for one line" closeModal={closeModal} />
    <View style={styles.content}>
      <Label style={styles.text}>{long}</Label>
      <FormTextField label="First name" value="" />
      <Button label="Close" onPress={() => closeModal()} />
    </View>
  </Modal>
);

/**
 * Here the header goes in as `HeaderComponent` instead of standing among the children as in
 * `TallSheet`.
 */
const FittingSheet = ({ closeModal, ...sheet }: ModalControls) => (
  <Modal
    {...sheet}
    adjustToContentHeight
    panGestureEnabled
    HeaderComponent={<ModalHeader title="As tall as its content" closeModal={closeModal} />}
  >
    <View style={styles.content}>
      <Label style={styles.text}>{long}</Label>
    </View>
  </Modal>
);

/**
 * Unlike the samples on `Modal`, this one passes all its controls on, `closeModal` included, and
 * names itself through `useModalTitle`, as it has no `ModalHeader`.
 */
function SmallSheet(sheet: ModalControls) {
  useModalTitle('A small sheet');
  return (
    <ModalSheet {...sheet}>
      <View style={styles.content}>
        <Heading>A small sheet</Heading>
        <Label style={styles.text}>{long}</Label>
        <Button label="Close" onPress={() => sheet.closeModal()} />
      </View>
    </ModalSheet>
  );
}

/**
 * The height in `styles.row` and the one that `getItemLayout` reports must be the same, so both
 * use this constant. The list computes positions from it without measuring: the row at index 10
 * starts at 480. If the two differed, scrolling would land beside the rows.
 */
const ROW = 48;
/**
 * The texts run from "Row 1" to "Row 1000" without repeats, which lets `keyExtractor` use them as
 * keys.
 */
const rows = Array.from({ length: 1000 }, (_, index) => `Row ${index + 1}`);

function LongList(sheet: ModalControls) {
  useModalTitle('Many rows');
  return (
    <ModalSheet {...sheet} snapPoints={['40%', '90%']}>
      <BottomSheetFlatList
        data={rows}
        keyExtractor={(row: string) => row}
        getItemLayout={(_, index) => ({ length: ROW, offset: ROW * index, index })}
        renderItem={({ item }: { item: string }) => (
          <Touchable
            accessibilityRole="button"
            onPress={() => sheet.closeModal()}
            style={styles.row}
          >
            <Label>{item}</Label>
          </Touchable>
        )}
      />
    </ModalSheet>
  );
}

/** The steps end when the page's test or its reader expects them to: after two seconds. */
const slowly = () => wait(2000);
/**
 * Rejects after a second, to show what the pager does when the step before a transition fails.
 */
const inVain = async () => {
  await wait(1000);
  throw new Error('The kitchen is closed.');
};

/**
 * Maps each page's name to the type of its parameters; `object` leaves them open, so `{ step: 2 }`
 * is accepted.
 */
type WizardPages = Record<'First' | 'Second' | 'Third' | 'Aside', object>;

function WizardPage({ name, ...page }: PagerPageProps<WizardPages> & { name: string }) {
  // Belongs to one mounted page, so a note shows whether that page was kept or mounted anew on the
  // way back.
  const [note, setNote] = useState('');
  return (
    <View style={styles.content}>
      <Heading>{name}</Heading>
      <FormTextField label="A note on this page" value={note} onChangeValue={setNote} />
      <Button label="Next" onPress={() => page.goToNext()} />
      <Button
        label="Next, after a slow step"
        onPress={() => page.transitionToNext(slowly, { step: 2 })}
      />
      <Button label="Next, after a step that fails" onPress={() => page.transitionToNext(inVain)} />
      <Button label="Another page" onPress={() => page.goToPage('Aside')} />
      <Button label="Start over" onPress={() => page.goBackTo('First')} />
    </View>
  );
}

const wizardPage = (title: string, name: string) => ({
  title,
  // Made once for each page, when the module loads. A function created during rendering would be a
  // new component type each time, and React would mount the page again and drop its note.
  component: (page: PagerPageProps<WizardPages>) => (
    <WizardPage {...page} name={`This is ${name}`} />
  ),
});

const pages: PagerConfig<WizardPages, Pick<ModalControls, 'closeModal'>> = {
  First: wizardPage('First page', 'the first page'),
  Second: wizardPage('Second page', 'the second page'),
  Third: wizardPage('Third page', 'the third page'),
  Aside: wizardPage('Aside', 'a page beside the road'),
};

/**
 * `pages` lists the three steps in order. `Aside` is in the config but not in this list; the
 * button "Another page" goes to it by name.
 */
const Wizard = ({ closeModal }: Pick<ModalControls, 'closeModal'>) => (
  <Pager
    config={pages}
    pages={['First', 'Second', 'Third']}
    header={ModalHeader}
    pageProps={{ closeModal }}
    closePager={closeModal}
  />
);

const WizardSheet = ({ closeModal, ...sheet }: ModalControls) => (
  <Modal {...sheet}>
    <Wizard closeModal={closeModal} />
  </Modal>
);

/** The pages come when the alert already lies over them, as after a slow read. */
function CoveredWizard({ closeModal, ...sheet }: ModalControls) {
  // Until this turns true, the sheet shows its loading content in place of the pager.
  const [hasPages, setHasPages] = useState(false);
  useEffect(() => {
    // The alert is asked for as soon as the timers run, the pages come half a second after
    // mounting. Swapping the delays would have the pages there before the alert.
    const timers = [
      setTimeout(() => ask({ title: 'On top', showCross: true, actions: [{ text: 'Fine' }] })),
      setTimeout(() => setHasPages(true), 500),
    ];
    // Closing the sheet early cancels what is still pending, so no alert opens for a sheet that
    // has gone.
    return () => timers.forEach(clearTimeout);
  }, []);
  return (
    <Modal {...sheet}>
      {hasPages ? <Wizard closeModal={closeModal} /> : <ModalLoadingContent />}
    </Modal>
  );
}

/**
 * The keys serve twice: as modal names in the registry below and as the names that `useSamples`
 * accepts.
 */
const samples = { TallSheet, FittingSheet, SmallSheet, LongList, WizardSheet, CoveredWizard };

/** The app's own modals have their names declared; these are only the gallery's. */
export const modals = {
  Alert: AlertModal,
  ContextMenu,
  ExternalBrowser: ExternalBrowserModal,
  CheckoutHelp: CheckoutHelpModal,
  FCLInfo: FCLInfoAlert,
  LegacyPaymentAlert,
  UniversalFAQ: UniversalFAQModal,
  ...samples,
} as unknown as ModalRegistry;

/**
 * The cast narrows the opener to the samples' names, which the app's own modal types don't know.
 */
export const useSamples = () =>
  useModal().forceOpenModal as unknown as (name: keyof typeof samples) => void;

const styles = StyleSheet.create({
  content: { gap: 14, padding: 16, paddingBottom: 32 },
  text: { lineHeight: 23 },
  row: { justifyContent: 'center', height: ROW, paddingHorizontal: 16 },
});
