import type { DimensionValue, FlexStyle } from 'react-native';
import { applyStyleUnits } from '@/core/colors';

type Length = number | string;

/** Margins in short: one side, or both sides of an axis. A side's own margin wins. */
export type MarginProps = {
  mt?: Length;
  ml?: Length;
  mr?: Length;
  mb?: Length;
  mv?: Length;
  mh?: Length;
};

/** Takes the margins out of a view's properties, as a style; 0 sets none. */
export function takeMargins<Props extends MarginProps>(props: Props) {
  const { mt, ml, mr, mb, mv, mh, ...rest } = props;
  const style: FlexStyle = {};
  if (mv) style.marginVertical = toDimension(mv);
  if (mh) style.marginHorizontal = toDimension(mh);
  if (mt) style.marginTop = toDimension(mt);
  if (ml) style.marginLeft = toDimension(ml);
  if (mr) style.marginRight = toDimension(mr);
  if (mb) style.marginBottom = toDimension(mb);
  return [style, rest] as const;
}

function toDimension(length: Length): DimensionValue {
  const text = applyStyleUnits(length);
  return text.endsWith('px') ? Number.parseFloat(text) : (text as DimensionValue);
}
