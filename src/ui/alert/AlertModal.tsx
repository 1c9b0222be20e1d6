import { type ReactNode, useEffect, useImperativeHandle, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { hexWithOpacity } from '@/core/colors';
import { haptics } from '@/platform/display/haptics';
import { TickIcon, WarningTriangle } from '../icons';
import type { ModalProps } from '../modals';
import { useModalTitle } from '../modals/modalTitle';
import { useTheme } from '../theme';
import { useBackPressAround } from '../useBackPress';
import {
  AlertBackground,
  AlertBody,
  AlertButton,
  AlertButtons,
  AlertCross,
  AlertTitle,
} from './alertCard';
import type { AlertAction, AlertState } from './alertConfig';

const DEFAULT_ERROR = 'We could not perform that action right now, try again later.';

/** A card in the middle of the screen that asks for the member's attention. */
export function AlertModal(props: ModalProps<'Alert'>) {
  const { modalRef, onClose, closeModal, showCross, onCrossPress, backgroundColor, leavable } =
    props;
  const { fontColor, tileColor, green } = useTheme();
  const [state, setState] = useState<AlertState>(() => {
    const { title, body, icon, status, actions, children, dismissOutside = false } = props;
    return { title, body, icon, status, actions, children, dismissOutside };
  });
  const { title, body, icon, status, actions, children, dismissOutside } = state;
  const updateAlert = (patch: Partial<AlertState>) => setState((now) => ({ ...now, ...patch }));

  useImperativeHandle(modalRef, () => ({ open() {}, close: onClose }), [onClose]);
  const message = body || (status === 'error' && DEFAULT_ERROR);
  const name = typeof title === 'string' ? title : 'Alert';
  useModalTitle(name, typeof message === 'string' && !children ? `${name}. ${message}` : name);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, as the alert opens.
  useEffect(() => {
    haptics.trigger(status === 'error' ? 'notificationError' : 'notificationSuccess');
  }, []);

  useBackPressAround(() => {
    const hasWayOut = dismissOutside || showCross || leavable || !actions;
    // As who presses the button that only closes the alert. Without one, a decision is awaited.
    if (hasWayOut || actions.some(({ onPress }) => !onPress)) closeModal();
    return true;
  });

  const press = ({ onPress }: AlertAction) =>
    onPress ? onPress({ ...props, ...state, updateAlert }) : closeModal();
  const cross = () => {
    closeModal();
    onCrossPress?.();
  };

  return (
    <Animated.View entering={FadeIn.duration(150)} style={styles.screen}>
      <AlertBackground onPress={dismissOutside ? () => closeModal() : undefined} />
      <View
        role="alert"
        style={[
          styles.card,
          {
            backgroundColor: backgroundColor ?? tileColor,
            borderColor: hexWithOpacity(fontColor, 0.1),
          },
        ]}
      >
        <ScrollView style={styles.content} contentContainerStyle={styles.centred}>
          {icon && <Mark label="Alert icon">{icon}</Mark>}
          {status === 'success' && (
            <Mark label="Success icon">
              <TickIcon height={72} fill={green} />
            </Mark>
          )}
          {status === 'error' && (
            <Mark label="Error icon">
              <WarningTriangle height={100} width={130} />
            </Mark>
          )}
          {children ?? (
            <>
              {typeof title === 'string' ? <AlertTitle>{title}</AlertTitle> : title}
              <Message body={message} />
            </>
          )}
        </ScrollView>
        <AlertButtons>
          {actions ? (
            actions.map((action, index) => (
              <AlertButton
                // biome-ignore lint/suspicious/noArrayIndexKey: an action may change its text in place.
                key={index}
                look={action.style}
                label={action.text}
                accessibilityLabel={action.text}
                {...(action.color && { color: action.color })}
                textColor={action.textColor}
                onPress={() => press(action)}
              />
            ))
          ) : (
            <AlertButton
              look="normal"
              label="Done"
              accessibilityLabel="Done, close modal"
              onPress={() => closeModal()}
            />
          )}
        </AlertButtons>
        {showCross && <AlertCross onPress={cross} />}
      </View>
    </Animated.View>
  );
}

const Mark = ({ label, children }: { label: string; children: ReactNode }) => (
  <View role="img" aria-label={label} style={styles.mark}>
    {children}
  </View>
);

const Message = ({ body }: { body: ReactNode }) =>
  typeof body === 'string' ? <AlertBody>{body}</AlertBody> : body;

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 24,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  card: {
    width: '100%',
    maxWidth: 350,
    minHeight: 300,
    maxHeight: '94%',
    paddingTop: 30,
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 16,
    overflow: 'hidden',
  },
  // As tall as it needs to be; the buttons stay in sight below.
  content: { alignSelf: 'stretch', flexGrow: 0, flexShrink: 1 },
  // Letters may reach below their line: they are nothing to scroll to.
  centred: { alignItems: 'center', paddingBottom: 4 },
  mark: { marginBottom: 25 },
});
