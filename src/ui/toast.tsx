import type { ReactNode } from 'react';
import type { HapticKind } from '@/platform/haptics.types';

export type ToastOptions = {
  /** How long it stands, in milliseconds. */
  duration?: number;
  hapticFeedback?: HapticKind;
  variant?: 'default' | 'light' | 'clipboard';
  /** Left of the text. It brings its own right margin. */
  icon?: ReactNode;
  /** Shows a closing cross. */
  dismissible?: boolean;
  /** The distance from the lower edge of the screen. */
  bottomOffset?: number;
};

type ShowToast = (label: string, options?: ToastOptions) => void;

const layer: { showToast?: ShowToast } = {};

const toast = { showToast: ((label, options) => layer.showToast?.(label, options)) as ShowToast };

/** A short message above everything else. */
export const useToast = () => toast;

export function ToastProvider() {
  return null;
}
