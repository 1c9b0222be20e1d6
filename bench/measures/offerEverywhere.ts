import type { Page } from '@playwright/test';
import { openPhone, type Phone, startApp, timeDuring, untilModalMayOpen } from '../browser';
import { compare, type Measure } from '../measure';

async function openRewards(phone: Phone) {
  const { page } = await startApp(phone, 'PAY');
  await page.getByRole('tab', { name: 'Rewards' }).click();
  return page;
}

async function openOffer(page: Page) {
  await page.getByText('Dinner on the town').click();
  await page.getByText(/Show \d+ More/).waitFor();
}

async function timeOpening(page: Page) {
  const { processorTime } = await timeDuring(page, () => openOffer(page));
  await page.getByLabel('Close modal').click();
  await untilModalMayOpen(page);
  return processorTime;
}

export const measure: Measure = async ({ size, rounds }) => {
  const large = await openRewards(await openPhone({ ...size, member: 'kim' }));
  const small = await openRewards(await openPhone({ member: 'kim' }));
  const opening = await compare({
    what: 'opening an offer that is good everywhere',
    against: 'the same with 320 locations',
    atMost: 1.5,
    rounds,
    subject: () => timeOpening(large),
    yardstick: () => timeOpening(small),
  });

  await openOffer(large);
  const { longestHold } = await timeDuring(large, () => large.getByText(/Show \d+ More/).click());
  const rows = await large.getByTestId('locationTile').count();
  return [
    opening,
    {
      what: 'rows mounted once all its locations are listed',
      unit: 'count',
      values: [rows],
      atMost: 60,
    },
    { what: 'the longest hold by listing them', unit: 'ms', values: [longestHold], atMost: 100 },
  ];
};
