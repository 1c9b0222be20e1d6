import { type ComponentType, Fragment, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useRefState } from '@/core/hooks/useRefState';
import { Spinner } from '../feedback/Spinner';
import type { IconProps } from '../icons';
import { Seperator } from '../layout/separators';
import { Touchable } from '../Touchable';
import { useTheme } from '../theme';
import { Heading } from '../typography';
import type { ModalControls, ModalProps } from '.';
import { Modal } from './Modal';
import { useModalTitle } from './modalTitle';

type MenuControl = Pick<ModalControls, 'closeModal'>;

export type ContextMenuAction = {
  /** A text, or a view that is drawn as it is. */
  label: ReactNode;
  icon?: ComponentType<IconProps>;
  /** The colour of icon and text. */
  tint?: string;
  /** The menu closes once a promise has settled. Without one, closing it is up to the action. */
  onPress: (menu: MenuControl) => unknown;
};

declare module '@/ui/modals' {
  interface ModalParams {
    ContextMenu: {
      actions: ContextMenuAction[];
      /** Called for "Cancel", not for a press beside the menu. */
      onCancel?: () => void;
    };
  }
}

/** A few actions to choose from, at the lower edge of the screen. */
export function ContextMenu({
  actions,
  onCancel,
  closeModal,
  ...sheet
}: ModalProps<'ContextMenu'>) {
  const { insets } = useTheme();
  useModalTitle('Actions');

  const isDetached = actions.length > 1;
  const cancel = (
    <ContextMenuButton
      label="Cancel"
      closeModal={closeModal}
      onPress={() => {
        closeModal();
        onCancel?.();
      }}
    />
  );
  return (
    <Modal {...sheet} fullScreen style={styles.sheet}>
      <Pressable
        aria-hidden
        tabIndex={-1}
        onPress={() => closeModal()}
        style={StyleSheet.absoluteFill}
      />
      <View style={[styles.menu, { paddingBottom: insets.bottom + 10 }]}>
        <Group>
          {actions.map((action, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: an open menu keeps its actions.
            <Fragment key={index}>
              {index > 0 && <Rule />}
              <ContextMenuButton {...action} closeModal={closeModal} />
            </Fragment>
          ))}
          {!isDetached && <Rule />}
          {!isDetached && cancel}
        </Group>
        {isDetached && <Group>{cancel}</Group>}
      </View>
    </Modal>
  );
}

function Group({ children }: { children: ReactNode }) {
  const { tileColor } = useTheme();
  return <View style={[styles.group, { backgroundColor: tileColor }]}>{children}</View>;
}

const Rule = () => (
  <View style={styles.rule}>
    <Seperator />
  </View>
);

export function ContextMenuButton({
  label,
  icon: Icon,
  tint,
  onPress,
  closeModal,
}: ContextMenuAction & MenuControl) {
  const { fontColor } = useTheme();
  const [isBusy, setBusy, busy] = useRefState(false);
  const color = tint ?? fontColor;

  const press = async () => {
    if (busy.current) return;
    const outcome = onPress({ closeModal });
    if (!(outcome instanceof Promise)) return;
    setBusy(true);
    // The action tells the member of its failures by itself.
    await outcome.catch(() => {});
    requestAnimationFrame(() => {
      closeModal();
      setBusy(false);
    });
  };

  return (
    <Touchable
      accessibilityRole="button"
      accessibilityState={{ busy: isBusy }}
      aria-busy={isBusy}
      onPress={press}
      style={styles.button}
    >
      {isBusy ? (
        <Spinner color={fontColor} />
      ) : (
        <>
          {Icon && <Icon width={20} height={20} fill={color} />}
          {typeof label === 'string' ? (
            <Heading numberOfLines={2} center style={[styles.label, { color }]}>
              {label}
            </Heading>
          ) : (
            label
          )}
        </>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: 'transparent' },
  menu: {
    flex: 1,
    justifyContent: 'flex-end',
    gap: 14,
    paddingHorizontal: 20,
    pointerEvents: 'box-none',
  },
  group: { borderRadius: 16, overflow: 'hidden' },
  rule: { flexDirection: 'row' },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    height: 64,
    paddingHorizontal: 20,
    // The group cuts off what stands out.
    outlineOffset: -4,
    borderRadius: 16,
  },
  label: { flexShrink: 1, lineHeight: 22 },
});
