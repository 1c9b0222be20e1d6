/*
 * Shows buttons in their labels, colours, shapes and states. Most of them do nothing when pressed.
 * Those with an effect change a small piece of state that can be seen on the page: the count of
 * payments, the bar at the lower edge, and the count of checks in `PressedFromCode`, which presses
 * a button through a handle instead of a finger.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { wait } from '@/core/async';
import { ArrowBackButton, BackButton } from '@/ui/buttons/BackButton';
import { Button, type ButtonHandle } from '@/ui/buttons/Button';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { ChevronRightIcon, GiftIcon, WalletIcon } from '@/ui/icons';
import { Label } from '@/ui/typography';
import { Caption, Section } from '../frame';

/**
 * Stands in wherever a button needs a handler but the page shows just its looks.
 */
const nothing = () => {};

export function Buttons() {
  // Shown beneath the button in a polite live region, so a screen reader can announce the new
  // count.
  const [payments, setPayments] = useState(0);
  // The toggle changes both its own label and the bar's `visible`. The bar stays in the tree while
  // hidden, so the component itself can handle its coming and going.
  const [isBarVisible, setBarVisible] = useState(true);
  return (
    <>
      <Section title="An action that takes a second">
        <Button
          label="Pay"
          accessibilityLabel="Pay"
          onPress={async () => {
            // The handler's promise stays pending for this second, which gives the button an
            // action still under way to show.
            await wait(1000);
            // Adds to the count at the time of the update. `payments + 1` would use the number
            // from the render in which the press began, a second ago.
            setPayments((count) => count + 1);
          }}
        />
        <Label accessibilityLiveRegion="polite">{`Paid ${payments} times`}</Label>
      </Section>
      <PressedFromCode />
      <Section title="Labels and icons">
        <Button label="Continue" onPress={nothing} />
        <Button label="Send a gift" icon={<GiftIcon fill="black" />} onPress={nothing} />
        <Button
          label="Choose a restaurant"
          rightIcon={
            <View style={styles.chevron}>
              <ChevronRightIcon fill="black" />
            </View>
          }
          onPress={nothing}
        />
        <Button
          label="Use what is left of the balance of all your house accounts first"
          onPress={nothing}
        />
        <Button onPress={nothing}>
          <Label color="black">Children in place of a label</Label>
        </Button>
      </Section>
      <Section title="States">
        <Button label="Disabled" disabled onPress={nothing} />
        <Button label="Loading" accessibilityLabel="Loading" loading onPress={nothing} />
        <Button
          label="Loading"
          accessibilityLabel="Loading, pulsing"
          loading
          loadingAnimationType="Pulse"
          color="green"
          onPress={nothing}
        />
      </Section>
      <Section title="Colours and shapes">
        {['red', 'green', 'borderBlue', 'midnight', 'white'].map((color) => (
          <Button key={color} label={color} color={color} onPress={nothing} />
        ))}
        <Button rounded label="Rounded" onPress={nothing} />
        <View style={styles.row}>
          <Button
            circular
            accessibilityLabel="Wallet"
            style={styles.circle}
            icon={<WalletIcon fill="black" />}
            onPress={nothing}
          />
          <Button
            circular
            disabled
            accessibilityLabel="Wallet, disabled"
            style={styles.circle}
            icon={<WalletIcon fill="black" />}
            onPress={nothing}
          />
        </View>
      </Section>
      <Section title="Back">
        <BackButton onPress={nothing} />
        <BackButton label="Restaurants" onPress={nothing} />
        <ArrowBackButton onPress={nothing} />
      </Section>
      <Section title="The action of a page" wide>
        <View style={styles.page}>
          <View style={styles.inset}>
            <Caption text="It stands at the lower edge." />
            <Button
              label={isBarVisible ? 'Hide it' : 'Show it'}
              onPress={() => setBarVisible(!isBarVisible)}
            />
          </View>
          <KeyboardAvoidButton visible={isBarVisible} label="Confirm" onPress={nothing} />
        </View>
      </Section>
    </>
  );
}

/** As a form does whose field is filled in again right after a refusal. */
function PressedFromCode() {
  // Goes up when a check ends, not when it starts, so the label counts finished checks.
  const [checks, setChecks] = useState(0);
  // Filled through the `buttonRef` prop. It is null before the button is mounted, hence the `?.`
  // in `pressTwice`, which then skips the press.
  const button = useRef<ButtonHandle>(null);
  const check = async () => {
    await wait(150);
    // The updater form makes successive checks add up: two of them take 0 to 1 and then to 2, even
    // if both came from the same render.
    setChecks((count) => count + 1);
  };
  // The second press comes right after the first one's promise settles, without waiting for a new
  // render in between. Without the first `await`, both presses would start together and show a
  // different case.
  const pressTwice = async () => {
    await button.current?.press();
    await button.current?.press();
  };
  return (
    <Section title="Pressed from code">
      <Button label="Check" buttonRef={button} onPress={check} />
      <Button label="Press it twice" onPress={pressTwice} />
      <Label>{`Checked ${checks} times`}</Label>
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  circle: { height: 54 },
  chevron: { marginLeft: 8 },
  page: { height: 260, overflow: 'hidden' },
  inset: { gap: 12, paddingHorizontal: 16 },
});
