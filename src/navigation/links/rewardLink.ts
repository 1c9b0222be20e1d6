import { logIssue } from '@/core/events/record';
import { withoutToken } from '@/core/links';
import { lowPrecisionGpsSelector } from '@/domain/selectors';
import { selectOffers } from '@/domain/wallet/offerSelectors';
import { claimSafe } from '@/funds/offers/claimSafe';
import { keepClaimedOffer } from '@/funds/offers/keepClaimedOffer';
import { prefetchRewards } from '@/funds/offers/rewardsQuery';
import { store } from '@/store/store';
import type { ModalParams } from '@/ui/modals';
import { navigateToTab } from './appRoutes';
import { firstValue, type LinkParams } from './deepPath';
import type { ArrivedLink, LinkedApp } from './linkedApp';
import { answerTo, endsLink, requireConnection } from './linkWaits';

/** Shows the offer or challenge that the link names. An offer that the member lacks is claimed. */
export async function followRewardLink({ params }: ArrivedLink, app: LinkedApp): Promise<void> {
  const { error, ...details } = await getRewardModalConfig(params);
  const ownLink = details.offer?.deeplink;
  if (error) app.showError(error);
  else if (ownLink && (await opens(ownLink, app))) return app.showClaimToast();
  else if (details.offer || details.reward) app.openModal('RewardDetail', details);
  navigateToTab('Rewards');
}

type RewardModalConfig = ModalParams['RewardDetail'] & { error?: unknown };

async function getRewardModalConfig(params: LinkParams): Promise<RewardModalConfig> {
  const claimId = firstValue(params, 'claim');
  const code = firstValue(params, 'offer');
  const reward = await findChallenge(firstValue(params, 'challenge'));
  const known = selectOffers(store.getState()).find(
    (offer) =>
      (claimId && String(offer.claimId) === claimId) ||
      (code && offer.code.toLowerCase() === code.toLowerCase()),
  );
  if (known) return { offer: known };
  if (reward || !code) return { reward };

  const { error, offer } = await answerTo(safeClaimOffer(code));
  if (!offer) return { error };
  keepClaimedOffer(offer);
  return { offer, claimed: true };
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
