import { type ModalRows, ON_HOME } from '../row';

export const prompts = {
  UpdatePrompt: { shows: "Looks like we're out of date!" },

  NoConnectionOverlay: {
    member: null,
    faults: [{ path: '/health', status: 403 }],
    shows: 'Unsupported Network',
  },

  NotificationAndLocationAlert: {
    params: () => ({ isFirstView: true }),
    leadsOn: true,
    shows: 'Enable Notifications & Location Services',
  },

  OrderNotificationAlert: { shows: 'Track this order?' },

  NotificationOptIn: { shows: 'Thanks for opting in!' },

  BookingAssistant: {
    member: 'cleo',
    params: (sample) => ({ onboardingOffer: sample.offer(505), brand: sample.brand() }),
    shows: 'Maybe later',
    steps: [{ press: 'Maybe later' }, { see: ON_HOME }],
  },

  InformationalPromo: {
    params: () => ({
      header: 'Pizza week',
      subheader: 'New in town',
      content: 'Seven days, seven ovens.',
      imageUrl: 'pizza/week.jpg',
    }),
    shows: 'Seven days, seven ovens.',
  },

  WelcomeBack: {
    params: () => ({ amount: '$4.20', restaurantName: 'Osteria Lucia', expirationDays: 30 }),
    shows: 'Welcome back, Ana!',
    steps: [{ press: 'Close' }, { see: ON_HOME }],
  },
} satisfies Partial<ModalRows>;
