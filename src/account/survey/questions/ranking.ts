export const unranked = (options: string[], ranked: string[]) =>
  options.filter((option) => !ranked.includes(option));

/** Once anything is ranked, the other options follow in the question's order. */
export const fullRanking = (options: string[], ranked: string[]) =>
  ranked.length > 0 ? [...ranked, ...unranked(options, ranked)] : [];

/** The ranking with one option so many places further down, as far as the list goes. */
export function moved(ranked: string[], option: string, places: number) {
  const others = ranked.filter((one) => one !== option);
  const place = Math.max(0, ranked.indexOf(option) + places);
  return [...others.slice(0, place), option, ...others.slice(place)];
}
