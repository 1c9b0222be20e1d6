import { isUnanswered } from '@/core/api/errors';
import { atMost } from '@/core/async';
import { logIssue } from '@/core/events/record';
import { withoutToken } from '@/core/links';
import { readWallet } from '@/domain/heartbeat';
import { lowPrecisionGpsSelector } from '@/domain/selectors';
import { selectOffers } from '@/domain/wallet/offerSelectors';
import { claimSafe } from '@/funds/offers/claimSafe';
import { keepClaimedOffer } from '@/funds/offers/keepClaimedOffer';
import { prefetchRewards } from '@/funds/offers/rewardsQuery';
import { DEEP_LINK_TIME } from '@/shell/deepLinks';
import { store } from '@/store/store';
import type { ModalParams } from '@/ui/modals';
import { navigateToTab } from './appRoutes';
import { firstValue, type LinkParams } from './deepPath';
import type { ArrivedLink, LinkedApp } from './linkedApp';
import { answerTo, endsLink, inSession, requireConnection } from './linkWaits';

/** While the member waits to be told that there is none. */
const WALLET_LIMIT = 5000;

/** Shows the offer or challenge that the link names. An offer that the member lacks is claimed. */
export async function followRewardLink({ params }: ArrivedLink, app: LinkedApp): Promise<void> {
  const arrival = DEEP_LINK_TIME;
  const { error, ...details } = await getRewardModalConfig(params);
  if (error) app.showError(error);
  // The member has followed another link meanwhile, and that one keeps its page.
  if (DEEP_LINK_TIME !== arrival) return details.claimed ? app.showClaimToast() : undefined;

  const ownLink = details.offer?.deeplink;
  if (ownLink && (await opens(ownLink, app))) return app.showClaimToast();
  if (details.offer || details.reward) app.openModal('RewardDetail', details);
  navigateToTab('Rewards');
}

type RewardModalConfig = ModalParams['RewardDetail'] & { error?: unknown };

async function getRewardModalConfig(params: LinkParams): Promise<RewardModalConfig> {
  const claimId = firstValue(params, 'claim');
  const code = firstValue(params, 'offer');
  const reward = await findChallenge(firstValue(params, 'challenge'));
  const findHeld = () =>
    selectOffers(store.getState()).find(
      (offer) =>
        (claimId && String(offer.claimId) === claimId) ||
        (code && offer.code.toLowerCase() === code.toLowerCase()),
    );
  const held = findHeld();
  if (held) return { offer: held };
  if (reward || !(code || claimId)) return { reward };

  const { error, offer } = code ? await answerTo(safeClaimOffer(code)) : {};
  if (offer) {
    keepClaimedOffer(offer);
    return { offer, claimed: true };
  }
  // The claim itself has looked for the offer in the wallet then.
  if (isUnanswered(error)) return { error };
  // A message may tell of an offer that was given to the member since the wallet was read.
  await inSession(atMost(readWallet().catch(readWallet), WALLET_LIMIT));
  const given = findHeld();
  return given ? { offer: given } : { error };
}

async function findChallenge(id: string | undefined) {
  if (!id) return undefined;
  requireConnection();
  const { active } = await answerTo(prefetchRewards(lowPrecisionGpsSelector(store.getState())));
  return active.find((challenge) => String(challenge.id) === id);
}

export async function safeClaimOffer(code: string) {
  const [error, offer] = await claimSafe(code);
  return { error, offer };
}

async function opens(link: string, { followOfferLink }: LinkedApp): Promise<boolean> {
  if (!followOfferLink) return false;
  try {
    await followOfferLink(link);
    return true;
  } catch (failure) {
    if (endsLink(failure)) throw failure;
    logIssue('Unable to open offer deeplink', { link: withoutToken(link) });
    return false;
  }
}
