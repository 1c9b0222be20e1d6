import { circle, line, path } from './shapes';

/** Icons of tags, in a box of 24. The app may tint them. */
export const icons: Record<string, string> = {
  trophy: path(
    'M6 3H18V6H21Q21 12 16.6 12.6Q15.4 15 13.2 15.5V18H16.5V21H7.500V18H10.8V15.500Q8.600 15 7.400 12.600Q3 12 3 6H6Z',
    '#eeb804',
  ),
  star: path(
    'M12 2L15 8.800L22.400 9.500L16.800 14.400L18.500 21.600L12 17.800L5.500 21.600L7.200 14.400L1.600 9.500L9 8.800Z',
    '#eeb804',
  ),
  spark: path('M12 1Q13 10 22 12Q13 14 12 23Q11 14 2 12Q11 10 12 1Z', '#29ce68'),
  bag:
    path('M5 8H19L20.500 22H3.500Z', '#007aff') +
    line('M8.500 10V6.500Q8.500 3 12 3T15.500 6.500V10', '#007aff', 2),
  bike:
    line('M5.500 17.500L9.500 9H15L18.500 17.500M15 9L14 6H17', '#007aff', 2) +
    circle(3.6, 'none', 5.5, 17.5, 'stroke="#007aff" stroke-width="2"') +
    circle(3.6, 'none', 18.5, 17.5, 'stroke="#007aff" stroke-width="2"'),
  map:
    path('M2 5L9 2L15 5L22 2V19L15 22L9 19L2 22Z', '#e7b84a') +
    line('M9 3V19M15 5V21', '#fff', 1.4),
};
