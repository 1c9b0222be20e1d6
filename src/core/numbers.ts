export const roundDownToNearestTenth = (value: number) => Math.floor(value * 10) / 10;
