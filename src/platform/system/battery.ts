/** Whether the device saves power. A browser doesn't tell. */
export const isSavingPower = () => false;
