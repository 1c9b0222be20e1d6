import { onlineManager } from '@tanstack/react-query';
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { money } from '@/core/money';
import { queryClient } from '@/core/queryCache';
import { startHeartbeat } from '@/domain/heartbeat';
import { clearUserData } from '@/domain/member/clearUserData';
import { showClaimToast } from '@/funds/offers/claimToast';
import { OfferSeenManager, useUnseenOffers } from '@/funds/offers/OfferSeenManager';
import { prefetchRewards, useRewards } from '@/funds/offers/rewardsQuery';
import { useClaimOffer } from '@/funds/offers/useClaimOffer';
import { useReferrals } from '@/gifting/referrals/useReferrals';
import { share } from '@/shell/sharing';
import { setGeoPosition } from '@/store/geolocationSlice';
import { store } from '@/store/store';
import { showToast } from '@/ui/feedback/toast';
import type { BackendControl } from '../../backend/controlClient';
import { backendInProcess } from '../inProcess';
import { outcome, screenWith, signInAs } from '../memberInProcess';

const withError = vi.hoisted(() => vi.fn());
vi.mock('@/ui/alert/useAlert', () => ({ useAlert: () => ({ withError }) }));
vi.mock('@/funds/offers/claimToast', () => ({ showClaimToast: vi.fn() }));
vi.mock('@/ui/feedback/toast', () => ({ showToast: vi.fn() }));
vi.mock('@/shell/sharing', () => ({ share: vi.fn() }));

let backend: BackendControl;

beforeEach(async () => {
  backend = backendInProcess();
  vi.clearAllMocks();
  await signInAs(backend, 'ana');
});

const settle = () => outcome(async () => {});

describe('rewards', () => {
  const PIZZA = 504;
  const openRewards = () =>
    screenWith(() => ({ ...useRewards(), ...useUnseenOffers(), ...useClaimOffer() }));
  const isInWallet = () => store.getState().wallet.offers.some(({ id }) => id === PIZZA);

  test('a start keeps the marks until the offers have come, and then only theirs', async () => {
    OfferSeenManager.markAs([PIZZA, 1]);
    const page = openRewards();
    expect(page()).toMatchObject({ loading: true, creditBackBalance: money(0), lastUpdatedAt: 0 });
    await settle();
    expect(page()).toMatchObject({ creditBackBalance: money(12.35), creditBackOfferId: 10_502 });
    expect(OfferSeenManager.state).toEqual([{ id: PIZZA, seen: true }]);
  });

  test('a member who moves on keeps the challenges until the new answer is there', async () => {
    const page = openRewards();
    await settle();
    expect(page().active).not.toHaveLength(0);
    await backend.fail({ path: '/api/v5/current_user/rewards', delay: 5000 });
    await outcome(async () => {
      store.dispatch(setGeoPosition({ latitude: 40.71, longitude: -74.01, highAccuracy: true }));
    });
    expect(page().active).not.toHaveLength(0);
  });

  test('without the flag for challenges the completed ones stay', async () => {
    await backend.change({ members: { ana: { flags: { enable_challenges: false } } } });
    await signInAs(backend, 'ana');
    const page = openRewards();
    await settle();
    expect(page()).toMatchObject({ active: [], completed: [{ id: 7004, progressAmount: 1 }] });
  });

  test('a claimed offer moves to the wallet at once, wherever it was listed', async () => {
    const elsewhere = { latitude: 40.71, longitude: -74.01 };
    const page = openRewards();
    await outcome(() => prefetchRewards(elsewhere));
    expect(page().unseenOffers).toEqual([PIZZA]);
    await backend.fail({ path: '*/rewards', answer: 'none' });
    // A wallet without the offer is still on its way.
    await backend.fail({ path: '*/heartbeat', times: 1, booked: true, delay: 5000 });
    const pass = startHeartbeat();
    await settle();

    expect(await outcome(() => page().claim('OFFER504'))).toMatchObject({ id: PIZZA });
    await outcome(() => pass);
    expect(page()).toMatchObject({ availableOffers: [], hasUnseenOffers: false });
    expect(queryClient.getQueryData(['rewards', elsewhere])).toMatchObject({ availableOffers: [] });
    expect(isInWallet()).toBe(true);
    expect(showClaimToast).toHaveBeenCalledOnce();
  });

  test('a refused claim is told, and the list is fetched again', async () => {
    const page = openRewards();
    await settle();
    await backend.fail({ path: '*/claim_offer', status: 200, body: { status: 422 } });
    expect(await outcome(() => page().claim('OFFER504'))).toBeNull();
    expect(withError.mock.calls).toMatchObject([[{ title: "This offer can't be claimed" }]]);
    expect(showClaimToast).not.toHaveBeenCalled();
    expect(page()).toMatchObject({ availableOffers: [{ id: PIZZA }], unseenOffers: [PIZZA] });
    expect(await backend.requests('*/rewards')).toHaveLength(2);
  });

  test.each([
    ['got no reply', { status: 502 }],
    ['got an empty reply', { status: 200, answer: 'empty' as const }],
  ])('an offer whose claim %s is in the wallet all the same', async (_, fault) => {
    await backend.fail({ path: '*/claim_offer', booked: true, ...fault });
    const page = screenWith(useClaimOffer);
    expect(await outcome(() => page().claim('OFFER504'))).toMatchObject({ id: PIZZA });
    expect(isInWallet()).toBe(true);
    expect(withError).not.toHaveBeenCalled();
  });

  test('an offer that is claimed from two places at once is claimed, and nothing else is told', async () => {
    const page = screenWith(useClaimOffer);
    const { claim } = page();
    const both = await outcome(() => Promise.all([claim('OFFER504'), claim('offer504')]));
    expect(both).toMatchObject([{ id: PIZZA }, { id: PIZZA }]);
    expect(withError).not.toHaveBeenCalled();
  });

  test('a claim that is answered after a sign-out reaches no wallet', async () => {
    const page = screenWith(useClaimOffer);
    await outcome(() => Promise.all([page().claim('OFFER504'), clearUserData()]));
    expect(isInWallet()).toBe(false);
  });
});

describe('referrals', () => {
  const LIST = '*/referrals';

  test('a known link is shared without a request, and the programme is discovered', async () => {
    await signInAs(backend, 'ben');
    const page = screenWith(useReferrals);
    await settle();
    expect(page().discovered).toBe(false);
    await outcome(() => page().shareReferral());
    expect(share).toHaveBeenCalledWith({
      message: expect.stringMatching(/both get \$25 .*BEN25$/),
    });
    expect(page().discovered).toBe(true);
    expect(await backend.requests(LIST)).toHaveLength(1);
  });

  test.each([
    [1, 1, 0],
    [2, 0, 1],
  ])('a missing link is asked for once more (%d failures)', async (times, shares, toasts) => {
    await backend.fail({ path: LIST, status: 500, times });
    const page = screenWith(useReferrals);
    await settle();
    await outcome(() => page().shareReferral());
    expect(await backend.requests(LIST)).toHaveLength(2);
    expect(share).toHaveBeenCalledTimes(shares);
    expect(showToast).toHaveBeenCalledTimes(toasts);
  });

  test('offline the member is told at once, and no sheet opens when the connection is back', async () => {
    onlineManager.setOnline(false);
    onTestFinished(() => onlineManager.setOnline(true));
    const page = screenWith(useReferrals);
    page().shareReferral();
    await settle();
    expect(showToast).toHaveBeenCalledOnce();
    await outcome(async () => onlineManager.setOnline(true));
    expect(page().link).toBeDefined();
    expect(share).not.toHaveBeenCalled();
  });

  test('a reminder shows in the list, which a failed fetch leaves as it is', async () => {
    const page = screenWith(useReferrals);
    await outcome(() => page().remindReferral(6101));
    await backend.fail({ path: LIST, status: 500 });
    await outcome(() => page().remindReferral(0));
    expect(page()).toMatchObject({ totalCount: 4, discovered: true, earned: money(62.5) });
    expect(page().pending[0]?.lastRemindedAt).toBeDefined();
  });
});
