import { StyleSheet } from 'react-native';

/** Options one under another: a mark and a label, without a pill around them. */
export const asList = StyleSheet.create({
  optionStyle: {
    justifyContent: 'flex-start',
    marginBottom: 0,
    borderWidth: 0,
    backgroundColor: 'transparent',
  },
});

/** Many pills in one row, which share all of its width. */
export const sideBySide = StyleSheet.create({
  optionContainerStyle: { columnGap: 6 },
  optionStyle: { flexGrow: 1 },
});
