import { wait } from '@/core/async';
import { Button } from '@/ui/buttons/Button';
import { BinIcon, CopyIcon } from '@/ui/icons';
import { useModal } from '@/ui/modals/useModal';
import { useTheme } from '@/ui/theme';
import { Section } from '../frame';
import { useSamples } from '../modals';

export function Sheets() {
  const open = useSamples();
  const { forceOpenModal } = useModal();
  const { red } = useTheme();
  return (
    <>
      <Section title="Sheets">
        <Button label="Tall" onPress={() => open('TallSheet')} />
        <Button label="As tall as its content" onPress={() => open('FittingSheet')} />
        <Button label="Small" onPress={() => open('SmallSheet')} />
        <Button label="1,000 rows" onPress={() => open('LongList')} />
      </Section>
      <Section title="Menus">
        <Button
          label="Several actions"
          onPress={() =>
            void forceOpenModal('ContextMenu', {
              actions: [
                { label: 'Copy', icon: CopyIcon, onPress: () => wait(1000) },
                { label: 'Remove this card', icon: BinIcon, tint: red, onPress: () => wait(0) },
              ],
            })
          }
        />
        <Button
          label="One action"
          onPress={() =>
            void forceOpenModal('ContextMenu', {
              actions: [
                {
                  label: 'Take the restaurant with the longest name of all off the list',
                  onPress: () => wait(0),
                },
              ],
            })
          }
        />
      </Section>
      <Section title="Pages of the web">
        <Button
          label="Terms of use"
          onPress={() =>
            void forceOpenModal('ExternalBrowser', { title: 'Terms of use', url: location.href })
          }
        />
        <Button
          label="A page that may not be opened"
          onPress={() =>
            void forceOpenModal('ExternalBrowser', { title: 'Refused', url: 'file:///etc/hosts' })
          }
        />
      </Section>
    </>
  );
}
