/** The gallery's pages, by their names in its address. */
export const pageTitles = {
  type: 'Type',
  colors: 'Colours',
  icons: 'Icons',
  pictures: 'Logos and illustrations',
  buttons: 'Buttons',
  fields: 'Fields',
  dates: 'Dates',
  choices: 'Choices',
  layout: 'Layout',
  tiles: 'Banners and tiles',
  restaurants: 'Restaurants',
  moving: 'Carousel and slider',
  sheets: 'Sheets',
  wizard: 'Page stack',
  alerts: 'Alerts',
  paymentHelp: 'Payment help',
  membership: 'Membership',
  onboarding: 'Onboarding',
  feedback: 'Feedback',
};

/**
 * Derived from the titles, so adding an entry there extends this type as well.
 */
export type PageName = keyof typeof pageTitles;

/**
 * Looks at own keys only: `toString` in the address is refused, though `'toString' in pageTitles`
 * would be true.
 */
export const isPageName = (name: string): name is PageName => Object.hasOwn(pageTitles, name);
