/*
 * Picks the slides that stand over the login picture and hands them to Slider with the caller's
 * props. The build's target decides between the student slides and the general ones, whose second
 * title names 25% or 20% depending on useCashRates.
 */
import type { ComponentProps } from 'react';
import { useCashRates } from '@/domain/wallet/creditBack';
import { device } from '@/platform/system/device';
import { Target } from '@/store/target';
import { type Slide, Slider } from '@/ui/tiles/Slider';

/** What the app is good for, in a few words. */
export function LoginSlider(props: Omit<ComponentProps<typeof Slider>, 'slides' | 'ref'>) {
  const { variableRateSupported } = useCashRates();
  const slides = Target.select<Slide[]>({
    tolvo: studentPromises,
    default: [
      { title: 'Get a bonus at\namazing restaurants' },
      {
        title: `Earn up to ${variableRateSupported ? 25 : 20}% back at thousands of restaurants`,
      },
      { title: 'Enjoy monthly offers to spend dining out' },
    ],
  });
  // Other platforms get the first slide alone. LoginBackground relies on this: its shade behind
  // the words is 260 high on iOS, where the dots need room, and 220 elsewhere.
  return <Slider {...props} slides={device.platformName === 'ios' ? slides : slides.slice(0, 1)} />;
}

/**
 * The order matters, as only the first one is seen outside iOS.
 */
const studentPromises: Slide[] = [
  {
    title: 'Unleash your inner foodie without breaking the bank',
    description: 'Keep your stomach and wallet full\nwith 20% off your bill.',
    image: require('@/assets/images/onboarding/burger.webp'),
  },
  {
    title: 'Food Spots Worth\nExploring',
    description: 'Discover your local food scene.',
    image: require('@/assets/images/onboarding/pizza.webp'),
  },
  {
    title: 'Get $10 On Us When\nYou Sign Up',
    description: 'Just enter your check number\nto pay your bill.',
    image: require('@/assets/images/onboarding/sushi.webp'),
  },
];
