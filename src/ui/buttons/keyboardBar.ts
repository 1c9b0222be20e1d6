type BarPlace = {
  isVisible: boolean;
  isKeyboardShown: boolean;
  bottomInset: number;
  screenHeight: number;
  isIOS: boolean;
};

/** How tall the action bar at the lower edge is, and how far down it is shifted. */
export function barGeometry(place: BarPlace) {
  const { isVisible, isKeyboardShown, isIOS } = place;
  const bottom = place.bottomInset || (isIOS ? 30 : 20);
  const base = place.screenHeight > 700 ? 70 : 50;
  const height = (isKeyboardShown ? 50 : base) + bottom;
  const restingShift = isIOS ? 13 : 0;
  return { height, shift: isVisible ? restingShift : height };
}
