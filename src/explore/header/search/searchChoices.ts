import type { Location } from '@/domain/entities';
import type { Region } from '@/domain/position/GeoSpatialIndex';
import type { SearchConfig } from '@/domain/search/searchConfig';
import type { Tag } from '@/store/records/catalog';

export const isGuide = (tag: Tag) => tag.category === 'Marketing Guide';

/** The order by relevance goes with the text that it was for. */
export const withoutSearchText = ({ remoteQueryString, sort, ...config }: SearchConfig) => ({
  ...config,
  ...(sort !== 'relevance' && { sort }),
});

/** The tag takes the place of the text and the cuisines. The other filters stay. */
export const withTag = (config: SearchConfig, tag: Tag): SearchConfig => ({
  ...withoutSearchText(config),
  filters: [tag],
  cuisines: [],
  ...(isGuide(tag) && { guide: tag, label: tag.name, sort: 'guide' }),
});

/** The server reads the text, and no filter stays. */
export const smartSearch = ({ region }: SearchConfig, text: string): SearchConfig => ({
  sort: 'relevance',
  region,
  remoteQueryString: text,
});

/** The map's filters, for all locations wherever they are. */
export const everywhere = (config: SearchConfig): SearchConfig => ({
  ...config,
  expandAllLocations: true,
  removeLocationsOutsideRegion: false,
});

const DISTRICT = 0.05;

/** A single address is shown with the district around it. */
export const widened = (region: Region): Region =>
  region.latitudeDelta < DISTRICT || region.longitudeDelta < DISTRICT
    ? { ...region, latitudeDelta: DISTRICT, longitudeDelta: DISTRICT }
    : region;

const plain = (name: string) =>
  name
    .toLowerCase()
    // An iPhone's keyboard types the curly apostrophe.
    .replace(/[.,/#!$%^&*;:{}=\-_`~()'’]/g, '')
    .trim();

/** The restaurant that a text names, apart from case and punctuation. */
export const locationNamed = <T extends Pick<Location, 'name'>>(text: string, locations: T[]) =>
  locations.find(({ name }) => plain(name) === plain(text));

export const tagNamed = (text: string, tags: Tag[]) =>
  tags.find(({ name }) => name.toLowerCase() === text.toLowerCase());
