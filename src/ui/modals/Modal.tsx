/*
 * Draws a modal sheet with its title bar and handles content that is still loading or fails. The
 * content sits in a Suspense inside an error boundary, both within the sheet, so the frame stays
 * up while data is awaited. A header drawn anywhere in the content is moved by a portal to a host
 * above it, which is why each modal opens its own portal provider. A failure while drawing passes
 * from the boundary's state to a small reporting component, which closes the modal first and then
 * shows the alert.
 */
import { Component, type ReactNode, Suspense, useEffect, useRef } from 'react';
import {
  Platform,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { queryClient } from '@/core/queryCache';
import { useKeyboardHeight } from '@/platform/display/keyboard';
import { screenReader } from '@/platform/display/screenReader';
import { device } from '@/platform/system/device';
import type { AlertAction } from '../alert/alertConfig';
import { useNetworkAlert } from '../alert/networkAlert';
import { IconButton } from '../buttons/IconButton';
import { Concealable } from '../Concealable';
import { useDeferLoading } from '../deferLoading';
import { Spinner } from '../feedback/Spinner';
import { BackIcon, CrossIcon } from '../icons';
import { Portal, PortalHost, PortalProvider } from '../portal';
import { fonts, spacing, useTheme } from '../theme';
import { SectionTitle } from '../typography';
import { useBackPressAround } from '../useBackPress';
import type { ModalControls, ModalRef } from '.';
import { ANNOUNCEMENT_DELAY, useSilentModalTitle } from './modalTitle';
import { type SheetOptions, SlideUpSheet } from './SlideUpSheet';

export { ANNOUNCEMENT_DELAY } from './modalTitle';
export { MODAL_ANIMATION_DURATION } from './SlideUpSheet';
/**
 * Milliseconds from the mounting of the title bar until the screen reader is sent to the close
 * button.
 */
export const FOCUS_DELAY = 390;

/**
 * Sheet options that `Modal` doesn't take out by name reach `SlideUpSheet` unchanged through
 * `options`.
 */
type ModalFrameProps = Partial<ModalControls> &
  SheetOptions & {
    children?: ReactNode;
    testID?: string;
    /** The sheet's own style. */
    style?: StyleProp<ViewStyle>;
    containerStyle?: StyleProp<ViewStyle>;
    /**
     * Goes on the view that follows the keyboard. A value given here replaces the Android default,
     * which spreads the children over the height, rather than adding to it.
     */
    contentStyle?: StyleProp<ViewStyle>;
    /** An extra gap above the sheet. */
    modalTopOffset?: number;
    /** Neither a drag nor a press beside the sheet closes it. */
    disableDismissGestures?: boolean;
    /** As tall as the whole screen. */
    fullScreen?: boolean;
    /** As tall as its content. */
    adjustToContentHeight?: boolean;
    /** The title while the content waits for data. */
    loadingHeaderLabel?: string;
    /** Stands above the content, also while that waits for data. */
    HeaderComponent?: ReactNode;
  };

/** The frame of most modals: a sheet, nearly as tall as the screen. */
export function Modal({
  modalRef,
  onClose = () => {},
  children,
  testID,
  style,
  containerStyle,
  contentStyle = Platform.OS === 'android' && styles.spread,
  modalTopOffset = 0,
  disableDismissGestures = false,
  fullScreen = false,
  adjustToContentHeight = false,
  loadingHeaderLabel,
  panGestureEnabled = device.platformName === 'ios' && !disableDismissGestures,
  closeOnOverlayTap = !disableDismissGestures,
  HeaderComponent,
  ...options
}: ModalFrameProps) {
  const { tileColor, insets } = useTheme();
  // While this holds, an empty view stands in for the children, so they are not mounted and cannot
  // suspend or fail yet.
  const isDeferred = useDeferLoading();
  const keyboardHeight = useKeyboardHeight();
  const sheet = useRef<ModalRef>(null);

  const frame = useSafeAreaFrame();
  // With a frame of 800, a top inset of 50 and an extra gap of 20 this gives 730, or 780 in full
  // screen, where the inset is not taken off.
  const height = frame.height - (fullScreen ? 0 : insets.top) - modalTopOffset;
  // The arithmetic expects the keyboard's height as zero or a negative number. At -300 a content
  // height of 730 becomes 430, while a sheet that fits its content gets 300 of padding below
  // instead. The sheet around it keeps its own height, so only the content moves out of the
  // keyboard's way.
  const aboveKeyboard = useAnimatedStyle(() =>
    adjustToContentHeight
      ? { maxHeight: height, paddingBottom: -keyboardHeight.get() }
      : { height: height + keyboardHeight.get() },
  );

  // Closes through the sheet's handle, so that `onClose` is left to the sheet's `onClosed`. The
  // result is true even when dismissing is disabled: by React Native's convention the press then
  // counts as handled and goes no further.
  useBackPressAround(() => {
    if (!disableDismissGestures) sheet.current?.close();
    return true;
  });

  // The header's host stands outside the Suspense, so a title bar stays in its place above
  // `HeaderComponent` whether it comes from the content or from the loading view.
  // `HeaderComponent` is also outside the error boundary, so a failure in it is not caught here.
  // When the content fails, `onClose` is called directly, without going through the sheet's
  // handle.
  return (
    <PortalProvider>
      <SlideUpSheet
        {...options}
        sheetRef={(handle) => {
          // One handle serves two holders: the back press above closes the sheet with it, and the
          // owner receives it through `modalRef`.
          sheet.current = handle;
          modalRef?.(handle);
        }}
        onClosed={onClose}
        closeOnOverlayTap={closeOnOverlayTap}
        panGestureEnabled={panGestureEnabled}
        style={[
          styles.sheet,
          { backgroundColor: tileColor, maxHeight: height },
          !adjustToContentHeight && { height },
          style,
        ]}
      >
        <View testID={testID} style={containerStyle}>
          <Animated.View style={[contentStyle, aboveKeyboard]}>
            <PortalHost name="ModalHeader" />
            {HeaderComponent}
            <ModalSuspenseContainer headerLabel={loadingHeaderLabel} closeModal={onClose}>
              {isDeferred ? <View /> : children}
            </ModalSuspenseContainer>
          </Animated.View>
        </View>
      </SlideUpSheet>
      <PortalHost name="Overlay" />
    </PortalProvider>
  );
}

type LoadingProps = { headerLabel?: string; closeModal?: () => void };

/** Shows that the content waits for data, and takes the modal away when the content fails. */
export const ModalSuspenseContainer = ({
  children,
  closeModal = () => {},
  headerLabel,
}: LoadingProps & { children?: ReactNode }) => (
  <ModalErrorBoundary closeModal={closeModal}>
    <Suspense fallback={<ModalLoadingContent headerLabel={headerLabel} closeModal={closeModal} />}>
      {children}
    </Suspense>
  </ModalErrorBoundary>
);

/**
 * The title bar needs both a label and a way to close. `ModalSuspenseContainer` always passes a
 * function, so there the label alone decides; without one only the spinner shows.
 */
export function ModalLoadingContent({ headerLabel, closeModal }: LoadingProps) {
  const { fontColor } = useTheme();
  return (
    <View style={styles.loading}>
      {headerLabel && closeModal && <ModalHeader title={headerLabel} closeModal={closeModal} />}
      <Spinner type="Bounce" color={fontColor} />
    </View>
  );
}

type BoundaryProps = {
  closeModal: () => void;
  /**
   * Runs last, after the modal was told to close and the alert was requested.
   */
  onError?: (failure: unknown) => void;
  /** The buttons of the alert that tells of the failure. */
  actions?: AlertAction[];
  /** Shows until the modal has gone. */
  fallback?: ReactNode;
  children?: ReactNode;
};

/** A modal that fails while it is drawn goes away, and the member is told why. */
export class ModalErrorBoundary extends Component<BoundaryProps, { failure?: { cause: unknown } }> {
  /**
   * The cause is wrapped in an object so that even a thrown null or undefined counts as a failure.
   * Nothing here clears it, so the children come back only when the boundary is mounted anew.
   */
  override state: { failure?: { cause: unknown } } = {};

  /**
   * React calls this while rendering, where side effects don't belong. It only records the cause;
   * `FailureReport` acts on it in an effect.
   */
  static getDerivedStateFromError = (cause: unknown) => ({ failure: { cause } });

  override render() {
    const { children, ...reactions } = this.props;
    const { failure } = this.state;
    return failure ? <FailureReport {...reactions} failure={failure.cause} /> : children;
  }
}

/** Stands where the content was, for as long as it takes to report. */
function FailureReport(props: BoundaryProps & { failure: unknown }) {
  const { closeModal, onError, actions, fallback, failure } = props;
  const { showError } = useNetworkAlert();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a failure is reported once.
  useEffect(() => {
    // Only queries holding this very error object are reset, as the comparison below is by
    // identity. Other failed queries keep their state.
    closeModal();
    // Else the next opening would be thrown the cached failure, without asking the server again.
    queryClient.resetQueries({ predicate: ({ state }) => state.error === failure });
    showError(failure, { actions });
    onError?.(failure);
  }, []);
  return fallback;
}

type ModalHeaderProps = ViewProps & {
  title?: string;
  /**
   * Also decides whether `rightContent` shows: it is drawn only when the close button is hidden.
   */
  hideCloseButton?: boolean;
  showBackButton?: boolean;
  /** Leaves room for the status bar. */
  fullScreen?: boolean;
  centerTitle?: boolean;
  onBack?: () => void;
  closeModal?: () => void;
  /** In place of a hidden close button. */
  rightContent?: ReactNode;
  titleTextStyle?: StyleProp<TextStyle>;
  /** Stands at the top of the modal, wherever it is drawn in it. */
  portalize?: boolean;
};

/** A modal's title bar. */
export const ModalHeader = ({ portalize = true, ...header }: ModalHeaderProps) =>
  portalize ? (
    <Portal hostName="ModalHeader">
      <HeaderBar {...header} />
    </Portal>
  ) : (
    <HeaderBar {...header} />
  );

function HeaderBar({
  title,
  hideCloseButton = false,
  showBackButton = false,
  fullScreen = false,
  centerTitle = false,
  onBack,
  closeModal,
  rightContent,
  titleTextStyle,
  style,
  ...view
}: Omit<ModalHeaderProps, 'portalize'>) {
  const { tileColor, borderColor, fontColor, insets } = useTheme();
  // Stays null while the close button is hidden, since nothing is attached to it then.
  const closeButton = useRef<View>(null);
  useSilentModalTitle(title);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a close button that comes or goes starts it anew.
  useEffect(() => {
    const announcement = setTimeout(
      () => screenReader.announce('Modal opened'),
      ANNOUNCEMENT_DELAY,
    );
    // The ref is read when the timer fires, not when it is set, so it finds the button as it is by
    // then.
    const focus = setTimeout(() => screenReader.focus(closeButton.current), FOCUS_DELAY);
    // A title bar that goes away before the delays are over neither announces the modal nor moves
    // the focus.
    return () => {
      clearTimeout(announcement);
      clearTimeout(focus);
    };
  }, [hideCloseButton]);

  const indent = useSharedValue(0);
  const backOpacity = useSharedValue(0);
  // On showing, the title glides aside within 300 ms and the button starts to fade in at 400 ms,
  // so the two never overlap; it is fully visible at 600 ms. On hiding, both start at once: the
  // title is back after 150 ms and the button gone after 200. Both values start at 0, so a back
  // button present from the start glides in too.
  useEffect(() => {
    const glide = { duration: showBackButton ? 300 : 150, easing: Easing.linear };
    const fade = withTiming(showBackButton ? 1 : 0, { duration: 200 });
    indent.set(withTiming(showBackButton ? BACK_ROOM : 0, glide));
    backOpacity.set(showBackButton ? withDelay(400, fade) : fade);
  }, [showBackButton, indent, backOpacity]);
  const titleMotion = useAnimatedStyle(() => ({ paddingLeft: indent.get() }));
  const backMotion = useAnimatedStyle(() => ({ opacity: backOpacity.get() }));

  // The back button is positioned absolutely and takes no room in the row, hence the title's
  // moving indent. It stays in the tree when not wanted, so that its fade can play, and must then
  // let touches through.
  return (
    <View
      {...view}
      style={[
        styles.header,
        { backgroundColor: tileColor, borderColor },
        fullScreen && { paddingTop: insets.top + 18 },
        style,
      ]}
    >
      <Animated.View style={[styles.titleRow, titleMotion]}>
        <SectionTitle
          numberOfLines={1}
          center={centerTitle}
          style={[styles.title, titleTextStyle]}
          accessibilityRole="header"
        >
          {title}
        </SectionTitle>
      </Animated.View>
      <Concealable
        hidden={!showBackButton}
        style={[styles.back, !showBackButton && styles.untouchable]}
      >
        <Animated.View style={backMotion}>
          <IconButton
            testID="backButton"
            accessibilityLabel="Back"
            size={24}
            hitSlop={16}
            onPress={() => onBack?.()}
          >
            <BackIcon fill={fontColor} />
          </IconButton>
        </Animated.View>
      </Concealable>
      {hideCloseButton ? (
        rightContent
      ) : (
        <IconButton
          ref={closeButton}
          testID="closeButton"
          accessibilityLabel="Close modal"
          importantForAccessibility="yes"
          size={16}
          hitSlop={18}
          onPress={() => closeModal?.()}
        >
          <CrossIcon fill={fontColor} width={16} height={16} />
        </IconButton>
      )}
    </View>
  );
}

/**
 * The back button starts at the same left edge as the title row, so its size of 24 leaves a gap of
 * 16 before the title.
 */
const BACK_ROOM = 40;

/**
 * `back` is anchored 18 from the bottom, equal to the header's vertical padding. It therefore
 * stays level with the title in full screen, where only the top padding grows, for example to 68
 * with an inset of 50.
 */
const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    overflow: 'hidden',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  spread: { justifyContent: 'space-between' },
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 60,
    paddingHorizontal: spacing.screenPadding,
    paddingVertical: 18,
    borderBottomWidth: 1,
  },
  titleRow: { flex: 1 },
  // The letters sit high in their line.
  title: { maxWidth: '95%', marginTop: 2, fontFamily: fonts.bold },
  back: { position: 'absolute', left: spacing.screenPadding, bottom: 18 },
  untouchable: { pointerEvents: 'none' },
});
