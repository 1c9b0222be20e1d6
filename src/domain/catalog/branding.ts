import {
  getGalleryFull,
  getGalleryThumbnail,
  getHeaderImage,
  getHeaderVideo,
  getLogoImage,
  getThumbnailImage,
  getVideoPoster,
  getWideLogoImage,
} from '@/core/images';
import type { BrandingImages, RawBrand } from '@/store/records/catalog';
import type { BrandingRecord } from './catalogRecords';

/** Ready addresses, so that no screen has to make them. */
export function toBrandingImages(branding: BrandingRecord | null | undefined): BrandingImages {
  const { dark_mode, light_mode } = branding?.logo_image ?? {};
  return {
    thumbnail: getThumbnailImage(branding?.hero_image),
    header: getHeaderImage(branding?.hero_image),
    headerVideo: {
      source: getHeaderVideo(branding?.hero_video),
      poster: getVideoPoster(branding?.hero_video),
    },
    logo: { dark: getLogoImage(dark_mode), light: getLogoImage(light_mode) },
    wideLogo: { dark: getWideLogoImage(dark_mode), light: getWideLogoImage(light_mode) },
  };
}

export const toGallery = (branding: BrandingRecord | null | undefined): RawBrand['gallery'] =>
  (branding?.gallery?.images ?? []).map((path) => ({
    thumbnail: getGalleryThumbnail(path),
    full: getGalleryFull(path),
  }));
