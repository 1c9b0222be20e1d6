import { telemetry } from '@/platform/services/telemetry';
import type { User } from '@/store/records/user';
import { getThemeType } from '@/store/themeType';

const describe = (member?: User) => ({
  id: member && String(member.id),
  email: member?.email,
  username: `${member?.firstName || 'logged'} ${member?.lastName || 'out'} [${member?.country}]`,
  firstName: member?.firstName,
  lastName: member?.lastName,
  country: member?.country,
  theme: getThemeType(),
  paymentMethods: String(member?.paymentMethods?.length),
});

/** Tells the outside services who uses the app, or that nobody is signed in. */
export function recordAuthorization(member?: User): void {
  const user = describe(member);
  telemetry.crashes.setUser(user);
  if (!member) return;
  if (member.subscriberId) telemetry.marketing.changeUser(String(member.subscriberId));
  telemetry.analytics.setUser(String(member.id), user);
}

/** At the sign-out: they would go on counting what happens next as the former member's. */
export function recordSignOut(): void {
  try {
    telemetry.marketing.wipeData();
    recordAuthorization();
    telemetry.analytics.setUser(null, describe());
  } catch {
    // The member is signed out whether or not they hear of it.
  }
}
