/*
 * Shows the app's alerts, one button for each case. The buttons call the functions that `useAlert`
 * and `useNetworkAlert` return, so the page keeps no state of its own and draws no alert itself.
 */
import { SavoraError } from '@/core/api/errors';
import { wait } from '@/core/async';
import { useNetworkAlert } from '@/ui/alert/networkAlert';
import { useAlert } from '@/ui/alert/useAlert';
import { Button } from '@/ui/buttons/Button';
import { GiftIcon } from '@/ui/icons';
import { useTheme } from '@/ui/theme';
import { Label } from '@/ui/typography';
import { Section } from '../frame';

/**
 * Long enough to run over several lines, to show how an alert lays out its text.
 */
const long =
  'Your offer counts at all restaurants of the group from Monday to Thursday, between five and seven in the evening, on bills of $60 or more before tax and tip.';

export function Alerts() {
  // `alert` takes a title, a text and options, `withError` takes an error object and `custom`
  // takes an element in place of the texts. In the question, "Delete" returns a promise that lasts
  // a second and deletes nothing; the other two actions have no handler.
  const { alert, custom, withError } = useAlert();
  const { showNetworkAlert } = useNetworkAlert();
  // The gift icon is passed as a finished element, so its colour is read here.
  const { accentColor } = useTheme();
  return (
    <Section title="Alerts">
      <Button
        label="Success"
        onPress={() => alert('Gift sent', 'Your friend has it.', { status: 'success' })}
      />
      <Button
        label="Failure"
        onPress={() => withError(new SavoraError('The card was declined.', 'No luck'))}
      />
      <Button
        label="Question"
        onPress={() =>
          alert('Delete your account?', 'Your balance goes with it.', {
            showCross: true,
            actions: [
              { text: 'Delete', style: 'destructive', onPress: () => wait(1000) },
              { text: 'Keep it', style: 'cancel' },
              { text: 'Ask me later', style: 'ghost' },
            ],
          })
        }
      />
      <Button
        label="Long text"
        onPress={() =>
          alert('An offer that is not so easy to explain', long, {
            icon: <GiftIcon width={60} height={60} fill={accentColor} />,
            dismissOutside: true,
          })
        }
      />
      <Button
        label="Own content"
        onPress={() => custom(<Label center>Any content can stand here.</Label>)}
      />
      <Button label="No connection" onPress={() => showNetworkAlert()} />
    </Section>
  );
}
