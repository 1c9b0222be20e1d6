/*
 * Turns a brand's branding record into the addresses of its images and videos. Paths pass through
 * textOf first, so a missing record or part reaches the address makers as undefined instead of
 * throwing here.
 */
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
import { listOf, textOf } from '@/core/wire';
import type { BrandingImages, RawBrand } from '@/store/records/catalog';
import type { BrandingRecord } from './catalogRecords';

/** Ready addresses, so that no screen has to make them. */
export function toBrandingImages(branding: BrandingRecord | null | undefined): BrandingImages {
  // One hero path serves both the thumbnail and the header.
  const hero = textOf(branding?.hero_image);
  const video = textOf(branding?.hero_video);
  const dark = textOf(branding?.logo_image?.dark_mode);
  const light = textOf(branding?.logo_image?.light_mode);
  return {
    thumbnail: getThumbnailImage(hero),
    header: getHeaderImage(hero),
    headerVideo: {
      source: getHeaderVideo(video),
      poster: getVideoPoster(video),
    },
    logo: { dark: getLogoImage(dark), light: getLogoImage(light) },
    wideLogo: { dark: getWideLogoImage(dark), light: getWideLogoImage(light) },
  };
}

/**
 * The gallery can be shorter than the list received: "a", null, "b" gives two entries, in that
 * order.
 */
export const toGallery = (branding: BrandingRecord | null | undefined): RawBrand['gallery'] =>
  listOf(branding?.gallery?.images, (image) => {
    // Null never gets this far, but an object does, and it reads as undefined.
    const path = textOf(image);
    return path === undefined
      ? undefined
      : { thumbnail: getGalleryThumbnail(path), full: getGalleryFull(path) };
  });
