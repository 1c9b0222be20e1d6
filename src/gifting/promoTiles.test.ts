import { expect, test, vi } from 'vitest';
import { config } from '@/core/config';
import { getPromos, type PromoTileRecord } from './promoTiles';

function promosOf(rows: Partial<PromoTileRecord>[]) {
  vi.stubGlobal('fetch', async () => Response.json(rows.map((row, id) => ({ id, ...row }))));
  return getPromos();
}

test('tiles are sorted by kind, and an unknown kind is dropped', async () => {
  const promos = await promosOf([
    { promotion_type: 'gifting', promotion_name: 'Spring' },
    { promotion_type: 'purchase', promotion_name: 'Bonus' },
    { promotion_type: 'gifting', promotion_name: 'Summer' },
  ]);
  expect(promos).toMatchObject({
    giftingPromos: { promoTiles: [{ campaignName: 'Spring' }, { campaignName: 'Summer' }] },
    informationalPromos: { promoTiles: [] },
  });
});

test.each([
  [`${config.CDN_ENDPOINT}/Quorvel-test/image/upload/v1/star.png`, 'v1/star.png'],
  [`${config.CDN_ENDPOINT}/${config.CLOUDINARY_CLOUD_NAME}/image/upload/star.png`, 'star.png'],
  ['https://other.example/Quorvel-test/image/upload/star.png', undefined],
  [null, undefined],
])('the icon at %s has the path %s', async (custom_promotion_icon_url, path) => {
  const promos = await promosOf([{ promotion_type: 'informational', custom_promotion_icon_url }]);
  expect(promos.informationalPromos.promoTiles).toMatchObject([
    { customPromotionIconCloudinaryPath: path },
  ]);
});
