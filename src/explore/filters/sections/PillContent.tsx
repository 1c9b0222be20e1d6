import type { ComponentType } from 'react';
import { colors } from '@/core/colors';
import { Filter } from '@/ui/fields/OptionFilter';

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
    <Filter.Text hasContrastingBackground isSelected={isSelected}>
      {label}
    </Filter.Text>
  </>
);
