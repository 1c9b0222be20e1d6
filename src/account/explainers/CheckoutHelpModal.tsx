import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { formatSpecialText } from '@/payment/findBill/formatSpecialText';
import type { PosHelpConfig } from '@/store/records/catalog';
import { AlertActions, AlertDismissButton } from '@/ui/alert/alertCard';
import { CardModal } from '@/ui/alert/CardModal';
import { IconButton } from '@/ui/buttons/IconButton';
import { Image } from '@/ui/Image';
import { ArrowIcon, CrossIcon, RightArrowIcon } from '@/ui/icons';
import type { ModalProps } from '@/ui/modals';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BlockTitle, Heading, Label, SectionTitle } from '@/ui/typography';

declare module '@/ui/modals' {
  interface ModalParams {
    CheckoutHelp: {
      checkoutHelpConfigs: PosHelpConfig[];
      /** Called a moment after the modal has gone. */
      onModalClose?: () => void;
    };
  }
}

const CALLBACK_DELAY = 100;

/** Where to find the bill's number, for each kind of register that the restaurant has. */
export function CheckoutHelpModal({
  checkoutHelpConfigs: options,
  onModalClose,
  ...modal
}: ModalProps<'CheckoutHelp'>) {
  const { backgroundColor, fontColor } = useTheme();
  const [index, setIndex] = useState(0);
  const isClosed = useRef(false);
  const help = options[index];

  // With nothing to show it would only keep the page beneath from being used.
  useEffect(() => {
    if (!help) close();
  });

  function close() {
    // A press outside can come while the sheet is already on its way out.
    if (isClosed.current) return;
    isClosed.current = true;
    modal.onClose();
    setTimeout(() => onModalClose?.(), CALLBACK_DELAY);
  }

  const goToNextCheckoutHelp = () => setIndex((shown) => (shown + 1) % options.length);

  if (!help) return null;
  const isOnlyOne = options.length === 1;
  return (
    <CardModal
      {...modal}
      onClose={close}
      title="Checkout help"
      onPressOutside={close}
      cardStyle={[styles.card, { backgroundColor }]}
    >
      <Instructions help={help} label={isOnlyOne ? 'CHECKOUT HELP' : `OPTION ${index + 1}`} />
      {isOnlyOne ? (
        <StepButton label="Done" onPress={() => modal.closeModal()} />
      ) : (
        <StepButton
          label={help.buttonAction}
          arrow={options.length === 2 && index === 1 ? 'left' : 'right'}
          onPress={goToNextCheckoutHelp}
        />
      )}
      <IconButton
        accessibilityLabel="Close"
        size={18}
        hitSlop={7}
        onPress={() => modal.closeModal()}
        style={styles.cross}
      >
        <CrossIcon width={18} height={18} fill={fontColor} />
      </IconButton>
    </CardModal>
  );
}

function Instructions({ help, label }: { help: PosHelpConfig; label: string }) {
  const { type, tileColor, fontColor, lighterGrey, yellow, black } = useTheme();
  const [emphasis, plain] = type === 'dark' ? [yellow, fontColor] : [black, lighterGrey];
  return (
    <ScrollView bounces={false}>
      <View style={styles.head}>
        <Label center color="yellow" style={styles.label}>
          {label}
        </Label>
        <SectionTitle center>{help.imageText}</SectionTitle>
      </View>
      <View style={styles.picture}>
        {!!help.image && (
          <Image
            source={{ uri: help.image }}
            contentFit="contain"
            style={StyleSheet.absoluteFill}
          />
        )}
      </View>
      <View style={[styles.texts, { backgroundColor: tileColor }]}>
        <BlockTitle center>{help.headerText}</BlockTitle>
        <View style={styles.textArea}>
          <Label center style={styles.text}>
            {formatSpecialText(
              help.text,
              { color: emphasis, fontFamily: fonts.bold },
              { color: plain },
            )}
          </Label>
        </View>
      </View>
    </ScrollView>
  );
}

type StepButtonProps = { label: string; arrow?: 'left' | 'right'; onPress: () => void };

function StepButton({ label, arrow, onPress }: StepButtonProps) {
  const { type, tileAction, yellow, fontColor } = useTheme();
  const look = { width: 16, height: 16, fill: fontColor };
  return (
    <AlertActions>
      <AlertDismissButton
        accessibilityLabel={label || 'Next option'}
        color={type === 'dark' ? tileAction : yellow}
        onPress={onPress}
      >
        <View style={styles.step}>
          {arrow === 'left' && <ArrowIcon {...look} testID="leftArrow" />}
          {!!label && (
            <Heading center style={styles.stepLabel}>
              {label}
            </Heading>
          )}
          {arrow === 'right' && <RightArrowIcon {...look} testID="rightArrow" />}
        </View>
      </AlertDismissButton>
    </AlertActions>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  cross: { position: 'absolute', top: 25, right: 20 },
  head: { gap: 10, paddingTop: 26, paddingBottom: 16, paddingHorizontal: spacing.screenPadding },
  label: { fontFamily: fonts.bold },
  picture: { height: 180 },
  texts: { gap: 8, paddingVertical: 20, paddingHorizontal: spacing.screenPadding },
  textArea: { minHeight: 60, justifyContent: 'center' },
  text: { fontSize: ResponsiveSize(18), lineHeight: ResponsiveSize(22) },
  step: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    maxWidth: '100%',
    paddingHorizontal: spacing.screenPadding,
  },
  stepLabel: { flexShrink: 1, fontSize: ResponsiveSize(20), lineHeight: ResponsiveSize(22) },
});
