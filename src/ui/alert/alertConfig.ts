import type { ReactNode } from 'react';
import type { ModalControls } from '../modals';

declare module '@/ui/modals' {
  interface ModalParams {
    Alert: AlertConfig;
  }
}

export type AlertConfig = {
  /** To find the alert among the open modals, and to close it. */
  id?: string;
  title?: ReactNode;
  body?: ReactNode;
  icon?: ReactNode;
  status?: 'success' | 'error';
  /** Without them there is one "Done" button, with an empty list none. */
  actions?: AlertAction[];
  /** Stands in place of the title and the body. */
  children?: ReactNode;
  /** A press beside the card closes the alert. */
  dismissOutside?: boolean;
  showCross?: boolean;
  /** Called when the cross has closed the alert. */
  onCrossPress?: () => void;
  /** "Back" closes it, though each of its buttons may do more than that. */
  leavable?: boolean;
  backgroundColor?: string;
};

export type AlertAction = {
  text: string;
  style?: 'normal' | 'destructive' | 'cancel' | 'ghost';
  /** A colour, or the name of one. */
  color?: string;
  textColor?: string;
  /** Without it the button closes the alert; with it the alert stays until the action closes it. */
  onPress?: (alert: AlertContext) => unknown;
};

/** What an action can do with its alert. */
export type AlertContext = AlertConfig &
  ModalControls & { updateAlert: (patch: Partial<AlertState>) => void };

export type AlertState = Pick<
  AlertConfig,
  'title' | 'body' | 'icon' | 'status' | 'actions' | 'children' | 'dismissOutside'
>;
