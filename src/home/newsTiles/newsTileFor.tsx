import type { ReactElement } from 'react';
import missingCardLight from '@/assets/images/news-feed/missing-card.png';
import missingCardDark from '@/assets/images/news-feed/missing-card-dark.png';
import { EmailVerificationNewsTile } from '../news/EmailVerificationNewsTile';
import { HowToPayNewsTile } from '../news/HowToPayNewsTile';
import type { News } from '../news/newsFeed';
import { ChallengeNewsTile } from './ChallengeNewsTile';
import { ImageNewsTile } from './ImageNewsTile';
import { IntroToSavoraTile } from './IntroToSavoraTile';
import { LocationNewsTile } from './LocationNewsTile';
import { NetworkOfflineNewsTile, RegionBlockNewsTile, WifiAvailableNewsTile } from './networkTiles';
import { MultipleRewardsNewsTile, SingleRewardNewsTile } from './offerTiles';
import { PromoMarketingNewsTile } from './PromoMarketingNewsTile';
import { ReferralNewsTile } from './ReferralNewsTile';
import { UpgradeToPassTile } from './UpgradeToPassTile';

export function newsTileFor(news: News, onPromoEnds: () => void): ReactElement {
  switch (news.kind) {
    case 'howToPay':
      return <HowToPayNewsTile />;
    case 'introToSavora':
      return <IntroToSavoraTile />;
    case 'email-verification':
      return <EmailVerificationNewsTile />;
    case 'network':
      return news.isRegionBlocked ? <RegionBlockNewsTile /> : <NetworkOfflineNewsTile />;
    case 'wifi-available':
      return <WifiAvailableNewsTile />;
    case 'missing-card':
      return (
        <ImageNewsTile
          source={{ light: missingCardLight, dark: missingCardDark }}
          label="Add a card to pay your bill in the app"
        />
      );
    case 'marketing-promo':
    case 'gifting-promo':
    case 'informational-promo':
      return <PromoMarketingNewsTile tileInfo={news.promo} onPromoEnds={onPromoEnds} />;
    case 'singleReward':
      return <SingleRewardNewsTile offer={news.offer} />;
    case 'multipleRewards':
      return <MultipleRewardsNewsTile numOffers={news.numOffers} />;
    case 'challenge':
      return <ChallengeNewsTile challenge={news.challenge} />;
    case 'updateToPass':
      return <UpgradeToPassTile />;
    case 'location':
      return <LocationNewsTile />;
    case 'refer':
      return <ReferralNewsTile />;
  }
}
