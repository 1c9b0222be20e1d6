import { expect, test } from 'vitest';
import { validateClaimOfferResponse } from './claimOffer';

const contact = 'Please contact support@savora.example if you feel this is an error';

test.each([
  [{ status: 201 }, "This offer can't be claimed", `${contact}.`],
  [
    { status: 200, error: true, claimed: true, used: true },
    'Offer already used',
    `This offer has already been claimed and used. ${contact}`,
  ],
  [
    { status: 200, error: true, claimed: true },
    'Offer already claimed',
    `This offer has already been claimed. ${contact}`,
  ],
  [
    { status: 200, error: true, used: true },
    'Offer already used',
    `This offer has already been used. ${contact}`,
  ],
  [
    { status: 200, error: true },
    'Offer already claimed',
    `This offer cannot be claimed. ${contact}`,
  ],
])('%o is a refusal', (reply, title, message) => {
  const validate = () => validateClaimOfferResponse(reply);
  expect(validate).toThrow(expect.objectContaining({ title, message }));
});

test('a reply without an error is none', () => {
  expect(() => validateClaimOfferResponse({ status: 200, claimed: true })).not.toThrow();
});
