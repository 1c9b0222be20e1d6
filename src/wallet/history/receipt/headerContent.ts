import type { ImageSource, RemoteImage, ThemedImage } from '@/core/images';
import { isVynGroup } from '@/domain/catalog/isVynGroup';

/** A brand, a group, or the cash balance in the shape of one. */
type Branded = {
  name: string;
  header?: ImageSource;
  headerVideo?: { source?: RemoteImage; poster?: RemoteImage };
  logo: ThemedImage;
};

export type BrandingSources = {
  /** Comes before the group. */
  brand?: Branded;
  group?: Branded;
  /** Gives the name, and keeps the `logo` that is passed. */
  location?: { name: string };
  /** For when brand and group have none. */
  header?: ImageSource;
  logo?: ImageSource | ThemedImage;
};

/** What the branded header shows. */
export function headerContent({ brand, group, location, header, logo }: BrandingSources) {
  const owner = brand ?? group;
  return {
    image: brand?.header ?? group?.header ?? header,
    video: owner?.headerVideo,
    logo: (location ? undefined : owner?.logo.dark) ?? forDarkGround(logo),
    name: (location ?? owner)?.name,
    isShaded: location !== undefined || !(group && isVynGroup(group)),
  };
}

/** The header is dark in every theme. A record without pictures brings an empty pair. */
const forDarkGround = (logo: BrandingSources['logo']): ImageSource | undefined =>
  typeof logo === 'object' && !('uri' in logo) ? (logo.dark ?? logo.light) : logo;
