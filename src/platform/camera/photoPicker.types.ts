/** Its data are many megabytes of text: keep them out of the store, the query cache and the logs. */
export type PickedPhoto = {
  /** Where the device holds the picture, to show it from. */
  uri: string;
  /** 0 when the system doesn't know. */
  width: number;
  height: number;
  /** The MIME type of `base64`. */
  type: string;
  base64: string;
  fileName: string;
};

/** No photo in the list: the member has cancelled. */
export type PickerResult = { assets: PickedPhoto[] };

/** Both give one photo in full quality. They fail when it can't be had or can't be read. */
export type PhotoPicker = {
  takePhoto(): Promise<PickerResult>;
  selectPhoto(): Promise<PickerResult>;
};
