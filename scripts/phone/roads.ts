import { getDeltaForMiles } from '@/locations/map/mapRegions';
import type { BackendControl } from '../../backend/controlClient';
import { homeFeed } from '../../backend/data/homeFeed';
import { CODE } from '../../backend/routes/verifications';
import { ON_HOME } from '../../walk/row';
import { stops } from '../../walk/stops';
import { openStop, startApp, takeSteps } from '../../walk/walker';
import { shownMap, turnMap } from './parts/maps.mjs';
import { receivePush } from './parts/push.mjs';
import { switchOn } from './parts/screenReader.mjs';
import { pauseFilms } from './parts/video.mjs';
import { followLink } from './parts/webView.mjs';
import type { PhoneWalker } from './phoneWalker';

/** One start of the app on a new phone, and what is done there. */
export type Road = {
  name: string;
  title: string;
  walk(walker: PhoneWalker, backend: BackendControl): Promise<void>;
};

const stopNamed = (title: string) => {
  const stop = stops.find((one) => one.title === title);
  if (!stop) throw new Error(`There is no row "${title}"`);
  return stop;
};

/** The home tab goes on drawing its rails under whatever opens. Its own rows have all of them. */
const shortenHome = (backend: BackendControl) => backend.change({ home: homeFeed.slice(0, 1) });

const signUp: Road = {
  name: 'SignUp',
  title: 'Signing up by touch',
  async walk(walker, backend) {
    await startApp({ member: null }, walker, backend);
    await takeSteps(
      [
        { type: '2125550190', into: 'Mobile Phone Number' },
        { press: 'I agree to receive' },
        { press: 'Continue' },
        { type: CODE, into: 'Code' },
        // The keyboard's suggestion ends with a blank.
        { type: 'rae@mail.example ', into: 'Email' },
        { press: 'Continue' },
        { type: 'Rae', into: 'First Name' },
        { type: 'Lindqvist', into: 'Last Name' },
        { type: '04301990', into: 'Birthday' },
        { press: 'Continue' },
        { type: 'supper77', into: 'Password' },
        { type: 'supper77', into: 'Confirm Password' },
        { press: 'I agree to the terms' },
        { press: 'Continue' },
        { see: 'anytime you pay' },
        { press: 'Continue' },
        { see: 'Savora is accepted at' },
        { press: 'Continue' },
        { see: 'OFFER CLAIMED' },
        { press: 'Continue' },
        { see: ON_HOME },
      ],
      walker,
    );
  },
};

const webLink: Road = {
  name: 'WebLink',
  title: 'A link opens in the phone’s browser',
  async walk(walker, backend) {
    await startApp({ member: null }, walker, backend);
    await takeSteps(
      [{ type: '2125550190', into: 'Mobile Phone Number' }, { press: 'Terms of Use' }],
      walker,
    );
    await walker.until('the page is open', async () => walker.phone().openedPages.length > 0);
  },
};

/** An iPhone hands over the link of a marketing push after the start, but before the app listens. */
const pushedStart: Road = {
  name: 'PushedStart',
  title: 'A pressed marketing push starts the app',
  async walk(walker, backend) {
    await startApp({}, walker, backend);
    walker.restart({ waitingLink: 'savora://wallet' });
    await takeSteps([{ see: 'Your Wallet' }], walker);
    // The app starts itself anew after a crash, to which the link may have led.
    walker.restart({ followedLink: 'savora://wallet' });
    await takeSteps([{ see: ON_HOME }], walker);
    if (await walker.shows('Your Wallet')) throw new Error('The app follows an old link again');
  },
};

const leftByBack: Road = {
  name: 'LeftByBack',
  title: 'Links open an app that was closed by "back"',
  async walk(walker, backend) {
    await startApp({}, walker, backend);
    walker.restart({ waitingLink: 'savora://wallet' });
    await takeSteps([{ see: 'Your Wallet' }], walker);
    if (walker.phone().system === 'ios') return;
    walker.phone().openAnew('savora://history');
    await takeSteps([{ see: 'Past Transactions' }], walker);
    walker.phone().openAnew('');
    await takeSteps([{ see: ON_HOME }], walker);
  },
};

const pageLinks: Road = {
  name: 'PageLinks',
  title: 'A page inside the app leads out of it',
  async walk(walker, backend) {
    await shortenHome(backend);
    await openStop(stopNamed('ExternalBrowser (modal)'), walker, backend);
    const { screen, openedLinks } = walker.phone();
    const page = screen.views().find(({ name }) => name === 'RNCWebView');
    for (const inNewWindow of [false, true])
      for (const address of ['https://a.example/', 'market://details?id=a', 'tel:2125550101'])
        followLink(page, address, walker.phone(), inNewWindow);
    await walker.settle();
    const isAndroid = walker.phone().system === 'android';
    const expected = [
      'tel:2125550101',
      ...(isAndroid ? ['https://a.example/'] : []),
      'tel:2125550101',
    ];
    if (openedLinks.join() !== expected.join())
      throw new Error(`The page has opened ${openedLinks.join(' and ')}`);
  },
};

/**
 * Android takes the map off its window for as long as another screen covers it, and makes another one when
 * it comes back. The former stays in the phone's memory until its view goes.
 */
const coveredMap: Road = {
  name: 'CoveredMap',
  title: 'The map comes back from under another screen, where a link moves it',
  async walk(walker, backend) {
    const restaurant = stopNamed('GroupDetail (home)');
    await openStop(stopNamed('Explore (tabs)'), walker, backend);
    const cover = async () => {
      await walker.ask('open', restaurant.title);
      await takeSteps([{ see: restaurant.shows }], walker);
    };
    const showsMiles = (miles: number) =>
      walker.until(`the map shows ${miles} miles`, async () => {
        const { region } = shownMap(walker.phone());
        return Math.abs(region?.latitudeDelta - getDeltaForMiles(miles, 0).latitudeDelta) < 0.01;
      });
    async function leadTo(miles: number) {
      walker.phone().emit('url', { url: `savora://map?max_distance=${miles}` });
      await showsMiles(miles);
    }

    await leadTo(20);
    turnMap(walker.phone(), 30);
    const { tag } = shownMap(walker.phone());
    await cover();
    if (walker.phone().system === 'android') {
      const hasGone = async () => shownMap(walker.phone()).tag !== tag;
      await walker.until('the covered map has gone', hasGone);
      walker.phone().emit('hardwareBackPress');
      const isTurned = async () => shownMap(walker.phone()).region?.heading === 30;
      await walker.until('the map is turned as it was', isTurned);
      await showsMiles(20);
      await cover();
    }
    await leadTo(40);
  },
};

const lockedStart: Road = {
  name: 'LockedStart',
  title: 'A second start, on a locked phone',
  async walk(walker, backend) {
    await startApp({}, walker, backend);
    await walker.settle();
    // The member is still there after a start that the keychain has ended.
    walker.restart({ lock: 'since the start' });
    if (walker.phone().system === 'ios' && walker.phone().faults.size === 0)
      throw new Error('The app goes on without its keys, and will write over what they open');
    walker.restart({ lock: 'now' });
    await takeSteps([{ see: ON_HOME }], walker);
  },
};

const weakLine: Road = {
  name: 'WeakLine',
  title: 'Starts in airplane mode and on a weak line',
  async walk(walker, backend) {
    const see = (text: string) => walker.until(`"${text}" shows`, () => walker.shows(text));
    const weakenLine = () => backend.fail({ path: '/health', answer: 'none' });
    walker.restart({ isInAirplaneMode: true });
    await see("Can't connect to Savora");
    await weakenLine();
    walker.restart();
    await see('Sign in or sign up');

    await backend.mend();
    await startApp({}, walker, backend);
    await walker.settle();
    await weakenLine();
    walker.restart();
    await see(ON_HOME);
    if (await walker.shows("YOU'RE OFFLINE")) throw new Error('The app takes a weak line for none');
  },
};

const brokenStart: Road = {
  name: 'BrokenStart',
  title: 'The very first drawing fails, and the app restarts',
  async walk(walker) {
    walker.restart({ lacking: 'RNSScreenStack' });
    await takeSteps([{ press: 'Refresh App' }], walker);
    await walker.until('the app restarts', async () => walker.phone().restarted);
    // Android may end an app that restarts in motion.
    if (walker.phone().restarted !== 'at rest') throw new Error('A spinner turns at the restart');
  },
};

const fullPhone: Road = {
  name: 'FullPhone',
  title: 'A start on a full phone',
  async walk(walker, backend) {
    walker.storage.isFull = true;
    await startApp({}, walker, backend);
    await takeSteps([{ see: ON_HOME }], walker);
  },
};

const lostKey: Road = {
  name: 'LostKey',
  title: 'A keystore that has broken',
  async walk(walker, backend) {
    await startApp({}, walker, backend);
    await walker.settle();
    walker.storage.lostKeys.push('key_v1');
    // The backend's address stands in an encrypted store too. A real phone needs none.
    walker.storage.storeKeys['use-cache-store'] = undefined;
    walker.restart();
    if (walker.phone().system === 'android') {
      await walker.until('the sign-in shows', () => walker.shows('Sign in or sign up'));
      const { stores } = walker.storage;
      if (JSON.stringify(stores).includes('Morales'))
        throw new Error('The phone still knows the member whom it has signed out');
      await takeSteps(
        [
          { type: '2125550101', into: 'Mobile Phone Number' },
          { type: CODE, into: 'Code' },
          { see: ON_HOME },
        ],
        walker,
      );
      walker.restart();
    }
    await takeSteps([{ see: ON_HOME }], walker);
  },
};

const startByPush: Road = {
  name: 'StartByPush',
  title: 'A start without a window',
  async walk(walker, backend) {
    await startApp({}, walker, backend);
    await walker.settle();
    walker.restart({ hasWindow: false });
    await takeSteps([{ see: ON_HOME }], walker);
    await walker.ask('open', 'Referrals (home)');
    const backButton = () =>
      walker
        .phone()
        .screen.views()
        .find(({ props }) => props.testID === 'stickyBackButton');
    await walker.until('there is a back button', async () => backButton());
    if (!(backButton()?.props.top > 47)) throw new Error('The back button lies under the clock');
  },
};

const backgroundPush: Road = {
  name: 'BackgroundPush',
  title: 'Messages while the app is in the background',
  async walk(walker, backend) {
    await startApp({}, walker, backend);
    await walker.settle();
    const phone = walker.phone();
    const { notifications } = phone;
    receivePush(phone, { notification: { title: 'Shown by the system' }, data: {} });
    receivePush(phone, { data: { notifee: JSON.stringify({ title: 'Left to the app' }) } });
    await walker.until('both show', async () => notifications.length > 1);
    await walker.settle();
    if (notifications.join() !== 'Shown by the system,Left to the app')
      throw new Error(`The notifications on the screen: ${notifications.join()}`);
  },
};

/** To another app, and back. */
function leaveForAWhile(phone: ReturnType<PhoneWalker['phone']>) {
  phone.emit('appStateDidChange', { app_state: 'background' });
  pauseFilms(phone);
  phone.emit('appStateDidChange', { app_state: 'active' });
}

const film: Road = {
  name: 'Film',
  title: 'A film goes on when the member comes back',
  async walk(walker, backend) {
    await startApp({ member: null }, walker, backend);
    const isPlaying = async () => [...walker.phone().films].some((one) => one.isPlaying);
    await walker.until('a film plays', isPlaying);
    leaveForAWhile(walker.phone());
    await walker.until('it goes on', isPlaying);
  },
};

const unvalidatedNetwork: Road = {
  name: 'UnvalidatedNetwork',
  title: 'Paying by code on a Wi-Fi that the system has not validated',
  async walk(walker, backend) {
    const payment = stops.find(({ shows }) => shows === 'Pay at Noodle Republic');
    if (!payment) throw new Error('Paying by code has no row');
    await shortenHome(backend);
    await openStop(payment, walker, backend);
    leaveForAWhile(walker.phone());
    await walker.settle();
    await takeSteps(
      [
        { press: 'Check Number' },
        { see: 'Enter your Check Number' },
        { press: 'Pay with QR Code' },
        { see: 'Charge full bill to card' },
      ],
      walker,
    );
  },
};

const namedFields: Road = {
  name: 'ScreenReader',
  title: 'A screen reader tells the fields apart, and reads out an alert',
  async walk(walker, backend) {
    await shortenHome(backend);
    await openStop(stopNamed('Profile (account)'), walker, backend);
    const { reader, screen, system } = walker.phone();
    const field = screen.views().find(({ props }) => props.accessibilityLabel === 'Last Name');
    const nameId = field?.props.accessibilityLabelledBy;
    const isNamed = nameId && screen.views().some(({ props }) => props.nativeID === nameId);
    // Android reads the value in place of the field's own name.
    if (system === 'android' && !(isNamed && (await walker.shows('Last Name'))))
      throw new Error('The name of a filled field is not read');

    await takeSteps([{ press: 'Email' }, { see: 'Change email address?' }], walker);
    await walker.until('the alert is read out', async () =>
      /^Change email address\?\. \w/.test(reader.said.at(-1) ?? ''),
    );
  },
};

const allResults: Road = {
  name: 'AllResults',
  title: 'A screen reader gets to all restaurants under the map',
  async walk(walker, backend) {
    await shortenHome(backend);
    await openStop(stopNamed('Explore (tabs)'), walker, backend);
    const { screen } = walker.phone();
    const gaps = () =>
      screen.views().filter(({ props }) => props.testID === 'listItemSeperator').length;
    switchOn(walker.phone());
    await walker.settle();
    const first = gaps();
    await takeSteps([{ press: 'Show all results' }], walker);
    await walker.until(`there are more than ${first} of them`, async () => gaps() > first);
  },
};

const unseenWait: Road = {
  name: 'UnseenWait',
  title: 'A spinner rests under another tab',
  async walk(walker, backend) {
    await shortenHome(backend);
    await backend.fail({ path: '/api/v5/current_user/rewards', answer: 'none' });
    await startApp({}, walker, backend);
    const { screen, motions } = walker.phone();
    const spinnerIs = (state: string) =>
      walker.until(`the spinner is ${state}`, async () => {
        const dots = screen
          .views()
          .filter(({ parent }) => parent?.props.accessibilityLabel === 'Loading');
        return dots.length > 0 && dots.every(({ tag }) => motions.get(tag) === state);
      });
    await walker.press('Rewards');
    await spinnerIs('running');
    await walker.press('Explore');
    await spinnerIs('paused');
    await walker.press('Rewards');
    await spinnerIs('running');
  },
};

const logOut: Road = {
  name: 'LogOut',
  title: 'A member logs out',
  async walk(walker, backend) {
    await startApp({}, walker, backend);
    await walker.settle();
    const { stores, pageCookies, pageData } = walker.storage;
    for (const sites of [pageCookies, pageData]) sites.add('bookings.example');
    await takeSteps(
      [
        { press: 'Open menu' },
        { press: 'Settings' },
        { press: 'Log Out' },
        { press: 'Log Out' },
        { see: 'Sign in or sign up' },
      ],
      walker,
    );
    await walker.until('the phone has forgotten the member', async () => {
      const isInStores = JSON.stringify(stores).includes('Morales');
      return !isInStores && pageCookies.size === 0 && pageData.size === 0;
    });
  },
};

const doubleTap: Road = {
  name: 'DoubleTap',
  title: 'A question isn’t answered by the tap that opened it',
  async walk(walker, backend) {
    const plan = stops.find(({ name, member }) => name === 'ManageSubscription' && member);
    if (!plan) throw new Error('The plan has no row');
    await openStop(plan, walker, backend);
    await takeSteps([{ press: 'Cancel Membership' }, { see: 'Stay a member' }], walker);
    // The question scrolls, also under such a tap.
    await walker.pressAgain('Are you sure?');
    await walker.pressAgain('Cancel Membership');
    await takeSteps([{ see: 'Stay a member' }, { press: 'Stay a member' }], walker);
    if ((await backend.state()).members.cleo?.wallet.subscription?.status !== 'active')
      throw new Error('The plan was cancelled');
  },
};

const changedBill: Road = {
  name: 'ChangedBill',
  title: 'A press on "Pay" counts only for the amount on which the finger was put',
  async walk(walker, backend) {
    const member = { wallet: { cash_balance: 25, accounts: [] } };
    await backend.change({ members: { ana: member } });
    await startApp({ flags: { enable_async_payments: false } }, walker, backend);
    walker.restart({ waitingLink: 'savora://pay?location=LUCIA&ticket=417' });
    await takeSteps([{ press: 'Review transaction' }, { see: 'Pay $34.18' }], walker);
    await walker.holdDuring('Pay $34.18', async () => {
      const lines = [{ name: 'Cake for all', cents: 20_000 }];
      await backend.change({ bills: { 1000101: { lines } } });
      await takeSteps([{ see: 'Pay $232.75' }], walker);
    });
    await walker.settle();
    const charges = async () => (await backend.state()).members.ana?.ledger.charges.length;
    if (await charges()) throw new Error('The card was charged what had not been pressed');
    await takeSteps([{ press: 'Pay $232.75' }, { see: 'Payment Successful' }], walker);
    if ((await charges()) !== 1) throw new Error('The card was not charged');
  },
};

const themeChoice: Road = {
  name: 'ThemeChoice',
  title: 'A member chooses a theme',
  async walk(walker, backend) {
    await startApp({}, walker, backend);
    await takeSteps([{ press: 'Open menu' }, { press: 'Settings' }], walker);
    for (const [choice, look] of [
      ['Dark', 'dark'],
      ['System', 'light'],
    ] as const) {
      await takeSteps([{ press: choice }], walker);
      await walker.until(
        `keyboards and dialogs are ${look}`,
        async () => walker.phone().look === look,
      );
      const buttons = look === 'dark' && walker.phone().system === 'android' ? 'light' : 'dark';
      await walker.until(
        `the buttons beneath the app are ${buttons}`,
        async () => walker.phone().buttons === buttons,
      );
    }
  },
};

const reportWith = (source: string): Road => ({
  name: 'ReportPhoto',
  title: `An issue report after "${source}"`,
  async walk(walker, backend) {
    await shortenHome(backend);
    await openStop(stopNamed('ReportIssue (home)'), walker, backend);
    await takeSteps([{ press: 'Add image' }, { press: source }], walker);
    await walker.until('the menu has gone', async () => !(await walker.shows('Cancel')));
    await takeSteps(
      [
        { type: 'It came cold', into: 'Tell us about your issue' },
        { press: 'Submit' },
        { see: 'Request submitted!' },
      ],
      walker,
    );
    const photo = (await backend.state()).supportTickets[0]?.photo;
    // An iPhone hands over JPEG data, whatever the photo was.
    const isJpeg = walker.phone().system === 'ios' || source === 'Take a photo';
    const format = isJpeg ? /^image\/jpeg \w+\.jpe?g$/ : /^image\/heic \w+\.heic$/;
    if (!format.test(`${photo?.type} ${photo?.fileName}`))
      throw new Error(`The photo came as ${JSON.stringify(photo)}`);
  },
});

export const roads: Road[] = [
  signUp,
  webLink,
  pushedStart,
  leftByBack,
  pageLinks,
  coveredMap,
  lockedStart,
  weakLine,
  brokenStart,
  fullPhone,
  lostKey,
  startByPush,
  backgroundPush,
  film,
  unvalidatedNetwork,
  namedFields,
  allResults,
  unseenWait,
  logOut,
  doubleTap,
  changedBill,
  themeChoice,
  reportWith('Take a photo'),
  reportWith('Upload a photo'),
  ...stops.map(
    (stop): Road => ({
      name: stop.name,
      title: stop.title,
      async walk(walker, backend) {
        if (!stop.name.startsWith('Discovery')) await shortenHome(backend);
        await openStop(stop, walker, backend);
        await takeSteps(stop.steps ?? [], walker);
      },
    }),
  ),
];
