import { useEffect, useState } from 'react';
import { screenReader } from '@/platform/display/screenReader';

/** Whether a screen reader is on. False until the system has answered. */
export function useAccessibility(): boolean {
  const [isOn, setIsOn] = useState(false);
  useEffect(() => {
    const read = () => void screenReader.isOn().then(setIsOn);
    read();
    return screenReader.onChange(read);
  }, []);
  return isOn;
}
