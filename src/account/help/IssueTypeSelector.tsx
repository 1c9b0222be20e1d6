import { DropdownSelector } from '@/ui/fields/DropdownSelector';
import { useReportIssue } from './reportIssueApi';

type IssueTypeSelectorProps = { value?: string; onChange: (issueType: string) => void };

export function IssueTypeSelector({ value = 'Select Issue', onChange }: IssueTypeSelectorProps) {
  const { issueTypesOptions } = useReportIssue();
  return (
    <DropdownSelector
      label="Type of issue"
      options={issueTypesOptions}
      value={{ label: value, value }}
      onChange={(option) => onChange(option.value)}
    />
  );
}
