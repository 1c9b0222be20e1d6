/** How much of each of the five stars is filled, in whole percent. */
export const getStarFillingPercentages = (rating: number): number[] =>
  [0, 1, 2, 3, 4].map((star) => Math.floor(Math.min(1, Math.max(0, rating - star)) * 100));
