import { countryOf } from '@/core/countries';
import { device } from '@/platform/system/device';
import { useSelector } from '../selectors';

const deviceCountry = countryOf(device.countryCode);

/** The member's country; the device's while they have none. */
export const useCountry = () => useSelector(({ user }) => user.country || deviceCountry);
