import type { ComponentType } from 'react';
import { useDeferLoading } from '@/ui/deferLoading';
import type { PaySuccessVariant } from '../success/paySuccessVariant';
import { CashBackVariant } from './CashBackVariant';
import { CounterVariant } from './counter/CounterVariant';
import { NextStopVariant } from './NextStopVariant';
import type { PaySuccessVariantProps } from './variantProps';

const variants: Partial<Record<PaySuccessVariant, ComponentType<PaySuccessVariantProps>>> = {
  cashback: CashBackVariant,
  next_stop: NextStopVariant,
  counter: CounterVariant,
};

/** Mounts the variant once the sheet has come to rest. All of them are about credit back to spend. */
export function PaySuccessVariantSlot(props: PaySuccessVariantProps) {
  const isDeferred = useDeferLoading({ additionalDelay: 300 });
  const Variant = variants[props.variant];
  if (isDeferred || !Variant || props.balance.value <= 0) return null;
  return <Variant {...props} />;
}
