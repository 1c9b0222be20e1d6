export type Shared =
  | { message: string }
  | {
      title: string;
      url: string;
      /** Android's heading above the choice of apps. */
      dialogTitle?: string;
      /** Of the sheet's buttons, on iOS. */
      tintColor?: string;
    };

export type ShareSheet = {
  /**
   * Waits until the sheet has closed, except on Android, which doesn't tell. Fails when it can't be
   * opened. "copied": the device has no sheet, and the text is on its clipboard instead.
   */
  open(shared: Shared): Promise<'shown' | 'copied'>;
};

/** For where a link can't be handed over apart from its title. */
export const asText = (shared: Shared) =>
  'url' in shared ? `${shared.title}\n${shared.url}` : shared.message;
