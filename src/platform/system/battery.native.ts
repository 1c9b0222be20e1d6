import { isLowPowerModeEnabledAsync } from 'expo-battery';

let isSaving = false;

// Asked at once, so that the answer is there when the first screens are made.
isLowPowerModeEnabledAsync().then(
  (answer) => {
    isSaving = answer;
  },
  () => {},
);

export const isSavingPower = () => isSaving;
