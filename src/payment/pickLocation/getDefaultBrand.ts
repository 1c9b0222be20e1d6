import { useState } from 'react';
import type { Brand } from '@/domain/entities';

/** In an edition with one brand there is none to choose. The first answer holds. */
export const getDefaultBrand = (brands: Brand[]) =>
  useState(brands.length === 1 ? brands[0] : undefined)[0];
