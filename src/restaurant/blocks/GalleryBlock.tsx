import { GalleryStrip } from '@/locations/gallery/GalleryStrip';
import type { Subject } from './blockProps';

export const GalleryBlock = ({ brand, location }: Subject) =>
  brand && <GalleryStrip gallery={brand.gallery} location={location} />;
