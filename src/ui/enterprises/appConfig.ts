import { isColorLight } from '@/core/colors';
import { openOutsideLink } from '@/core/links';
import { getLocalVideo } from '../localVideos';
import { openWebBrowser } from '../web/webLinks';
import { editionLogo } from './editionLogo';
import type { Enterprise } from './enterpriseRecord';
import { useEnterprisesCache } from './enterprisesCache';
import { requiredEmailLabel, requiredEmailMessage } from './requiredEmail';

/** What the running edition of the app is called, looks like and asks for. */
export function useAppConfig() {
  const { data: enterprise, update } = useEnterprisesCache();
  const { appStoreUrl, supportEmail } = enterprise;
  return {
    /** Fetches the edition's record now. */
    refresh: update,
    enterpriseId: enterprise.id,
    branding: toBranding(enterprise),
    login: {
      requiredEmailDisplay: enterprise.requiredEmailDisplay,
      requiredEmailEnding: enterprise.requiredEmailEnding,
      requiredEmailLabel: requiredEmailLabel(enterprise.requiredEmailDisplay),
      requiredEmailValidationError: requiredEmailMessage(enterprise),
    },
    payments: {
      checkoutDiscountPercent: enterprise.discountPercent,
      checkoutDiscountLabel: '20% Student Dining Savings',
    },
    appStore: {
      url: appStoreUrl,
      open: async () => appStoreUrl && openOutsideLink(appStoreUrl),
    },
    links: {
      email: {
        label: 'Email Us',
        value: supportEmail,
        open: async () =>
          supportEmail && openOutsideLink(`mailto:${encodeURIComponent(supportEmail)}`),
      },
      knowledgeBase: page('Visit our Knowledge Base', enterprise.knowledgeBaseUrl),
      terms: page('Terms of Use', enterprise.termsUrl),
      privacy: page('Privacy Policy', enterprise.privacyUrl),
      policies: page('Policies', enterprise.policiesUrl),
    },
  };
}

export type AppConfig = ReturnType<typeof useAppConfig>;

const toBranding = (enterprise: Enterprise) => ({
  appName: enterprise.name,
  /** The themes that the edition allows. With one alone the member has no choice. */
  restrictedThemes: enterprise.appThemes.split(','),
  accentColor: enterprise.accentColor,
  accentTextColor:
    enterprise.accentColor && (isColorLight(enterprise.accentColor) ? 'black' : 'white'),
  primaryActionColor: enterprise.primaryActionColor,
  primaryActionTextColor: enterprise.primaryActionTextColor,
  logo: editionLogo(),
});

const page = (label: string, value?: string) => ({
  label,
  value,
  open: () => value && openWebBrowser(value),
});

export const useBranding = () => ({
  ...useAppConfig().branding,
  onboardingVideo: getLocalVideo('onboarding'),
});
