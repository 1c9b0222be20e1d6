import type { ComponentType } from 'react';
import { colors } from '@/core/colors';
import { Filter } from '@/ui/fields/OptionFilter';
import { SCREEN_WIDTH } from '@/ui/theme';

// The longest names don't fit into half of a small phone otherwise.
const labelSize = SCREEN_WIDTH < 370 && { fontSize: 13 };

type PillContentProps = {
  label: string;
  Icon?: ComponentType<{ fill?: string }>;
  isSelected: boolean;
  /** The icon's, while the option isn't chosen. */
  color?: string;
};

/** What stands in a pill that is filled when it is chosen. */
export const PillContent = ({
  label,
  Icon,
  isSelected,
  color = colors.yellow,
}: PillContentProps) => (
  <>
    {Icon && (
      <Filter.Icon>
        <Icon fill={isSelected ? colors.white : color} />
      </Filter.Icon>
    )}
    <Filter.Text hasContrastingBackground isSelected={isSelected} style={labelSize}>
      {label}
    </Filter.Text>
  </>
);
