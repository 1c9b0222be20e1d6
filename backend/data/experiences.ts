import type { ExperienceRecord } from '@/domain/detailedLocation/detailedLocationRecords';
import { createRandom } from '../random';
import type { Place } from './city';

const DAY = 86_400_000;

type Circumstances = { site: string; phone: string; time: number };

/** Some restaurants have a chef's table. Osteria Lucia has one experience for each way of booking. */
export function experiencesOf(place: Place, { site, phone, time }: Circumstances) {
  const { record, brand } = place;
  const chefsTable: ExperienceRecord = {
    id: record.id * 10,
    slug: `${brand.slug}-chefs-table`,
    title: 'The Chef’s Table',
    description: `Seven courses at the counter of ${brand.name}, with the people who cook them.`,
    status: 'active',
    booking_phone: '',
    booking_url: `${site}/chefs-table`,
    starts_at: new Date(time + 6 * DAY).toISOString(),
    ends_at: new Date(time + 60 * DAY).toISOString(),
    images: [{ path: `dining/${brand.slug}.jpg` }],
    price: 120,
    price_max: 160,
    special_requirement: null,
    brands: [brand.slug],
    project_location_ids: [record.id],
  };

  if (brand.slug !== 'osteria-lucia')
    return createRandom(`${record.id}/experiences`).chance(0.15) ? [chefsTable] : [];

  const pastaClass: ExperienceRecord = {
    ...chefsTable,
    id: chefsTable.id + 1,
    slug: 'pasta-class',
    title: 'Pasta by Hand',
    description:
      'A morning in our kitchen. You roll, fold and cut, and then we all sit down to it.',
    booking_phone: phone,
    booking_url: `${site}/pasta-class`,
    ends_at: undefined,
    images: [{ path: `pasta/${brand.slug}-class.jpg` }],
    price: 85.5,
    price_max: undefined,
    special_requirement: 'Ages 12 and up',
  };
  const aperitivo: ExperienceRecord = {
    ...chefsTable,
    id: chefsTable.id + 2,
    slug: 'aperitivo',
    title: 'Aperitivo Hour',
    description: 'Book any table before six, and the small plates are on us.',
    booking_url: '',
    images: [{ path: `drinks/${brand.slug}.jpg` }],
    price: 0,
  };
  return [chefsTable, pastaClass, aperitivo];
}
