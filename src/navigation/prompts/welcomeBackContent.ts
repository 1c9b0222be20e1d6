import { universalLocationsLabel } from '@/domain/labels';
import type { FirstVisit, WelcomeBackVariant } from './welcomeBackExperiment';

export type WelcomeBackContent = {
  subheading: string;
  heading: string;
  body: string;
  /** Ends the body, in bold. */
  emphasis?: string;
  primaryLabel: string;
  secondaryLabel: string;
  primaryCtaDestination: 'map_view';
  secondaryCtaDestination: 'map_view' | 'about_savora' | 'how_to_pay';
};

export function getVariantContent(
  variant: WelcomeBackVariant,
  { amount = '$0.00', restaurantName, expirationDays = 60 }: FirstVisit,
  firstName?: string,
): WelcomeBackContent {
  const name = firstName?.trim();
  switch (variant) {
    case 'tripleWin':
      return {
        subheading: 'The Savora triple win',
        heading: 'Get 20% back while\nsupporting your community',
        body: 'We fund restaurants. Your meal fuels their growth and earns you 20% back. ',
        emphasis: 'No catch.',
        primaryLabel: 'Explore Restaurants',
        secondaryLabel: 'How Savora works',
        primaryCtaDestination: 'map_view',
        secondaryCtaDestination: 'about_savora',
      };
    case 'highlyRated':
      return {
        subheading: name ? `${name}, you have great taste!` : 'You have great taste!',
        heading: `${restaurantName ?? 'This restaurant'} is\njust the start`,
        body: 'Our ratings come from Google reviews —\nexplore more highly rated restaurants\naround you.',
        primaryLabel: 'Show 4.5★ restaurants',
        secondaryLabel: 'Show me all options',
        primaryCtaDestination: 'map_view',
        secondaryCtaDestination: 'map_view',
      };
    default: {
      const place = restaurantName ? `at ${restaurantName}` : 'from your last Savora meal';
      return {
        subheading: name ? `Welcome back, ${name}!` : 'Welcome back!',
        heading: `You earned ${amount} back\n${place}`,
        body: `Enjoy it at ${universalLocationsLabel()}+ Savora restaurants nationwide\nwithin ${expirationDays} days.`,
        primaryLabel: "Let's spend it!",
        secondaryLabel: 'How to pay with Savora',
        primaryCtaDestination: 'map_view',
        secondaryCtaDestination: 'how_to_pay',
      };
    }
  }
}
