import { randomUUID } from 'node:crypto';
import type { Context, Hono } from 'hono';
import type { AuthResponseRecord } from '@/auth/flow/authResponse';
import { createMember, type Member } from '../data/members';
import { createOffers } from '../data/offers';
import type { Backend, Verification } from '../state';
import { refuse } from './replies';

export const CODE = '424242';
export const PASSWORD = 'dinner42';

/** Members text this number when no code arrives. */
const OWN_NUMBER = '+12125550100';
/** Nobody sends a real text or follows a real link: each counts as done after so many questions. */
const PATIENCE = 3;

type Body = { opt_in_sms_checkbox_shown?: boolean } & Partial<
  Record<
    | 'auth_token'
    | 'cc'
    | 'phone_number'
    | 'phone_token'
    | 'verification'
    | 'verification_code'
    | 'verify_action'
    | 'email'
    | 'email_token'
    | 'password'
    | 'first_name'
    | 'last_name'
    | 'birthday',
    string
  >
>;

/** All that leads to a member's token. */
export function addVerificationRoutes(app: Hono, backend: Backend) {
  const answer = (c: Context, reply: AuthResponseRecord) => c.json(reply);
  const members = () => Object.values(backend.state.members);
  const memberByPhone = (phone: string) =>
    members().find(({ user }) => user.phone_number === phone);
  const memberByEmail = (email?: string) => members().find(({ user }) => user.email === email);
  const signInOf = (phone: string) =>
    (memberByPhone(phone) ?? backend.state.newPhones[phone])?.signIn;

  /** Adds a step whose calls belong to a sign-in under way. */
  const addStep = (
    path: string,
    kind: 'phone' | 'email',
    step: (c: Context, verification: Verification, body: Body, id: string) => Response,
  ) =>
    app.post(`/api/v5/verifications/${path}`, async (c) => {
      const body = await c.req.json<Body>();
      const id = body[`${kind}_token`]?.replace(`${kind}-token-`, '') ?? '';
      const verification = backend.state.verifications[id];
      return verification && signInOf(verification.phone)?.refusal !== 'expired token'
        ? step(c, verification, body, id)
        : refuse(c, 422, ['Expired', 'This sign-in has expired.', `verify_${kind}_invalid_token`]);
    });

  const signIn = (c: Context, { user }: Member) =>
    answer(c, { verify_action: 'login_success', auth_token: user.token });
  const wait = (c: Context) =>
    refuse(c, 422, ['Not yet', 'This is still to be verified.', 'verification_pending']);

  function goOn(c: Context, verification: Verification) {
    verification.isPhoneVerified = true;
    const member = memberByPhone(verification.phone);
    return member && !member.signIn?.asksFor
      ? signIn(c, member)
      : answer(c, { verify_action: 'email_prompt' });
  }

  app.post('/api/v5/verifications/phone', async (c) => {
    const { phone_number = '', cc = 'US', opt_in_sms_checkbox_shown } = await c.req.json<Body>();
    // Australians and New Zealanders type their numbers with a zero that isn't dialled from abroad.
    const phone = phone_number.replace(/^(\+6\d)0/, '$1');
    const rules = signInOf(phone);
    if (rules?.refusal === 'too many tries')
      return refuse(c, 429, ['Slow down', 'These were too many tries.', 'rate_limit']);
    if (rules?.refusal === 'blocked region')
      return refuse(c, 403, ['Blocked', 'Your region is blocked.', 'forbidden']);
    if (!memberByPhone(phone) && !opt_in_sms_checkbox_shown)
      return answer(c, { verify_action: 'sms_opt_in_prompt' });

    const id = randomUUID();
    backend.state.verifications[id] = { phone, country: cc, isPhoneVerified: false, questions: 0 };
    const phone_token = `phone-token-${id}`;
    return answer(
      c,
      rules?.carrier
        ? { verify_action: 'verify_sna', phone_token, sna_url: `/api/v5/verifications/sna/${id}` }
        : { verify_action: 'verify_sms_otp', phone_token, phone_number: OWN_NUMBER },
    );
  });

  // Stands for the carrier, which knows whose phone is asking.
  app.get('/api/v5/verifications/sna/:id', (c) => {
    const verification = backend.state.verifications[c.req.param('id')];
    if (verification && signInOf(verification.phone)?.carrier === 'confirms')
      verification.isPhoneVerified = true;
    return c.body(null, 204);
  });

  addStep('phone/verify', 'phone', (c, verification, body) => {
    if (body.verification === 'sna')
      return verification.isPhoneVerified
        ? goOn(c, verification)
        : answer(c, { verify_action: 'verify_sms_otp', phone_number: OWN_NUMBER });

    if (body.verification === 'sms') {
      verification.questions += 1;
      return verification.questions > PATIENCE ? goOn(c, verification) : wait(c);
    }
    const isRight =
      body.verification_code === CODE && !signInOf(verification.phone)?.isWithoutCodes;
    return isRight
      ? goOn(c, verification)
      : refuse(c, 422, ['Wrong code', 'This code is not right.', 'verify_incorrect_code']);
  });

  addStep('email', 'phone', (c, verification, { email = '', verify_action }, id) => {
    if (!verification.isPhoneVerified) return wait(c);
    if (/@(gmial|gamil|hotmial)\./.test(email) && verify_action !== 'email_re_prompt')
      return answer(c, { verify_action: 'email_re_prompt' });

    verification.email = email.toLowerCase();
    const email_token = `email-token-${id}`;
    const account = memberByEmail(verification.email);
    if (account?.signIn?.asksFor === 'e-mail link')
      return answer(c, { verify_action: 'verify_email', email_token });
    if (account) return answer(c, { verify_action: 'auth_prompt', email_token });
    if (memberByPhone(verification.phone))
      return refuse(c, 422, [
        'Another address',
        'Your account has another e-mail address.',
        'verify_other_email',
      ]);
    const prefill = backend.state.newPhones[verification.phone]?.prefill;
    return answer(c, { verify_action: 'signup_prompt', email_token, prefill });
  });

  addStep('email/verify', 'email', (c, verification) => {
    const account = memberByEmail(verification.email);
    if (account?.signIn?.asksFor !== 'e-mail link') return wait(c);
    verification.questions += 1;
    return verification.questions > PATIENCE ? signIn(c, account) : wait(c);
  });

  // A member who is signed in asks without a sign-in under way.
  app.post('/api/v5/verifications/email/resend', async (c, next) => {
    const { auth_token } = await c.req.json<Body>();
    return members().some(({ user }) => user.token === auth_token) ? c.json({}) : next();
  });
  addStep('email/resend', 'email', (c) => c.json({}));

  addStep('auth', 'email', (c, { isPhoneVerified, email }, { password }) => {
    const account = memberByEmail(email);
    return account && isPhoneVerified && password === (account.password ?? PASSWORD)
      ? signIn(c, account)
      : refuse(c, 422, [
          'Wrong password',
          'This password is not right. Please try again.',
          'verify_incorrect_password',
        ]);
  });

  addStep('signup', 'email', (c, verification, body, id) => {
    const { phone, isPhoneVerified, email } = verification;
    if (!isPhoneVerified || memberByPhone(phone) || memberByEmail(email)) return wait(c);
    const mayVerifyLater = signInOf(phone)?.asksFor === 'e-mail link';
    const member = signUp(backend, verification, body);
    return mayVerifyLater
      ? answer(c, {
          verify_action: 'verify_email',
          auth_token: member.user.token,
          email_token: `email-token-${id}`,
        })
      : signIn(c, member);
  });
}

/** The member exists from then on: next time a code is enough. */
function signUp(backend: Backend, { phone, country, email }: Verification, body: Body): Member {
  const { members } = backend.state;
  const { first_name = '', last_name = '' } = body;
  let name = first_name.toLowerCase().replaceAll(/[^a-z]/g, '') || 'somebody';
  while (members[name]) name += '-too';

  const time = backend.now();
  const member = createMember(
    time,
    {
      id: 101 + Object.keys(members).length,
      name: [first_name, last_name],
      phone,
      situation: 'Has signed up here',
    },
    {
      password: body.password,
      offers: [createOffers(backend.restaurants, time).welcome],
      cards: [],
      user: {
        email,
        birthday: body.birthday || null,
        location: { country },
        token: `token-${name}`,
        member_since: new Date(time).toISOString(),
        email_verified_at: null,
      },
    },
  );
  members[name] = member;
  delete backend.state.newPhones[phone];
  return member;
}
