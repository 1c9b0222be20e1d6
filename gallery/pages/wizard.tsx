import { Button } from '@/ui/buttons/Button';
import { Section } from '../frame';
import { useSamples } from '../modals';

export function Wizard() {
  const open = useSamples();
  return (
    <Section title="Pages in a sheet">
      <Button label="Start" onPress={() => open('WizardSheet')} />
      <Button label="Under an alert" onPress={() => open('CoveredWizard')} />
    </Section>
  );
}
