import { telemetry } from '@/platform/services/telemetry';
import type { User } from '@/store/records/user';
import { getThemeType } from '@/store/themeType';

/** Tells the outside services who uses the app, or that nobody is signed in. */
export function recordAuthorization(member?: User): void {
  const user = {
    id: member && String(member.id),
    email: member?.email,
    username: `${member?.firstName || 'logged'} ${member?.lastName || 'out'} [${member?.country}]`,
    firstName: member?.firstName,
    lastName: member?.lastName,
    country: member?.country,
    theme: getThemeType(),
    paymentMethods: String(member?.paymentMethods?.length),
  };
  telemetry.crashes.setUser(user);
  if (!member) return;
  if (member.subscriberId) telemetry.marketing.changeUser(String(member.subscriberId));
  telemetry.analytics.setUser(String(member.id), user);
}
