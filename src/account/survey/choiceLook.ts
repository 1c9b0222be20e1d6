import { Target } from '@/store/target';
import { fonts, type Theme } from '@/ui/theme';

/** The box and the label of an option that isn't chosen. */
export function plainLook(theme: Theme) {
  const isLight = theme.type === 'light';
  return {
    box: {
      backgroundColor: isLight ? theme.tileAccent : '#282A36',
      borderColor: isLight ? theme.borderColor : theme.mediumDarkGrey,
      borderWidth: 1,
    },
    label: { color: theme.fontColor, fontFamily: fonts.medium },
  };
}

export const chosenLook = (fill: string, color = 'black') => ({
  box: { backgroundColor: fill, borderColor: fill, borderWidth: 1 },
  label: { color, fontFamily: fonts.bold },
});

export const chipLook = (theme: Theme, isChosen: boolean) =>
  isChosen
    ? chosenLook(theme.accentColor, Target.current === 'tolvo' ? 'white' : 'black')
    : plainLook(theme);
