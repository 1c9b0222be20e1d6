import type { BrandGroup } from '../entities';

/** A group of the partner scheme in New Zealand. */
export const isVynGroup = ({ name }: Pick<BrandGroup, 'name'>) => name.startsWith('Vyn');
