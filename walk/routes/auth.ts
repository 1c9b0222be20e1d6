import type { AuthRoutes } from '@/shell/routes';
import type { Rows } from '../row';

// No sign-in is under way, so any answer would end these screens as expired.
const unanswered = { path: '/api/v5/verifications/*', answer: 'none' } as const;

export const auth: Rows<AuthRoutes> = {
  PhoneLogin: { member: null, shows: 'Sign in or sign up' },

  Register: { member: null, shows: 'Looks like you’re new!' },

  PasswordCreate: { member: null, shows: 'Set your password' },

  SNAVerification: {
    member: null,
    faults: [unanswered],
    params: () => ({ snaUrl: '/api/v5/verifications/sna/1' }),
    shows: 'Verifying your number',
  },

  OPTVerification: { member: null, shows: 'Enter verification code' },

  SMSVerificationPolling: { member: null, faults: [unanswered], shows: 'Waiting for your text' },

  EmailVerificationPolling: { member: null, faults: [unanswered], shows: 'Verify your email' },

  EmailConfirmation: { member: null, shows: 'Please enter your email' },

  PasswordConfirmation: { member: null, shows: 'Please sign in' },

  LegacyOnboarding: [
    {
      member: 'jack',
      shows: 'part of a community',
      steps: [{ press: 'Next' }, { see: 'How it works' }],
    },
    {
      shows: 'Savora gives you a bonus',
      steps: [{ press: 'Next' }, { see: 'close out your open tab' }],
    },
  ],
};
