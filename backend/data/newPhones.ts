import type { SignIn } from './members';

/** A phone number that nobody has signed up with. Any number that isn't listed is one, too. */
export type NewPhone = {
  situation: string;
  signIn?: SignIn;
  /** The names that the sign-up form starts with. */
  prefill?: { first_name: string; last_name: string };
};

export const newPhones: Record<string, NewPhone> = {
  '+12125550190': { situation: 'Signs up' },
  '+12125550191': {
    situation: 'Signs up as Quinn Reyes, and may verify the e-mail address later',
    prefill: { first_name: 'Quinn', last_name: 'Reyes' },
    signIn: { asksFor: 'e-mail link' },
  },
  '+12125550192': { situation: 'Too many tries', signIn: { refusal: 'too many tries' } },
  '+12125550193': { situation: 'From a blocked region', signIn: { refusal: 'blocked region' } },
  '+12125550194': {
    situation: 'Takes too long: expired after the code',
    signIn: { refusal: 'expired token' },
  },
};
