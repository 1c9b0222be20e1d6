/** From here on, in points, a row on a page is swiped aside. At 8, Android's pager takes the finger. */
export const SWIPE_START = 7;
