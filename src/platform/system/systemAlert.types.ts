type SystemAlertButton = { text: string; style?: 'cancel'; onPress?: () => void };

/**
 * The system's own dialog, for where the app's alerts can't show. Only one of its buttons closes it:
 * "OK", unless it is given others. Android shows three at most.
 */
export type SystemAlert = (title: string, message: string, buttons?: SystemAlertButton[]) => void;
