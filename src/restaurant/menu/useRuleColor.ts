import { useTheme } from '@/ui/theme';

/** The colour of a menu's lines. On the dark theme's tiles its own border colour is lost. */
export function useRuleColor() {
  const { type, borderColor } = useTheme();
  return type === 'dark' ? '#3D3242' : borderColor;
}
