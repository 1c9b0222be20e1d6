/*
 * Shows the controls for choosing: dropdowns, filters and marks. `Choices` holds the selections
 * and hands them down as values with their setters, so a choice shows once the state has changed
 * and the page has rendered again. Some controls share one piece of state on purpose or have a
 * fixed value, so a press on one can change another.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckBox } from '@/ui/fields/CheckBox';
import { DROPDOWN_SEPERATOR, DropdownSelector } from '@/ui/fields/DropdownSelector';
import { Filter } from '@/ui/fields/OptionFilter';
import { RadioButton } from '@/ui/fields/RadioButton';
import { StarIcon, StoreIconV2 } from '@/ui/icons';
import { Caption, Section } from '../frame';

type Server = { label: string; info?: string };

/**
 * The separator is an entry of the list itself, between the servers and the way out, so code that
 * walks the options has to tell it from a `Server` before reading `label`.
 */
const servers: (Server | typeof DROPDOWN_SEPERATOR)[] = [
  { label: 'Ana', info: 'Table 4' },
  { label: 'Bartholomew Featherstonehaugh-Cholmondeley', info: 'Terrace' },
  DROPDOWN_SEPERATOR,
  { label: 'I don’t know' },
];

/**
 * "Anywhere" has the value 0, which is a real choice, whereas undefined means that nothing is
 * chosen. A test for truthiness would mix up the two.
 */
const distances = [
  { label: '1 mile', value: 1 },
  { label: '5 miles', value: 5 },
  { label: '25 miles', value: 25 },
  { label: 'Anywhere', value: 0 },
];

/**
 * Label and value are the same text, so the selected values can be compared with the names
 * directly.
 */
const cuisines = ['Burgers', 'Noodles', 'Vegetarian and vegan', 'Brunch', 'Seafood'].map(
  (label) => ({ label, value: label }),
);

export function Choices() {
  // Set by all three dropdowns but shown by the first alone. The second gets no value, and the
  // third has a fixed one that is not among its options, so choosing "Ana" in either of them
  // changes the first.
  const [server, setServer] = useState<Server>();
  // Shared by "Distance" and "Sort by". The second filter offers just the first two entries, so 5
  // is selected in both at the start, while choosing 25 above leaves "Sort by" with no matching
  // option.
  const [distance, setDistance] = useState<number | undefined>(5);
  // Holds values, not option objects. The filter with `isMultiSelect` takes this array and reports
  // through `onSelectOptions`; its check boxes get `press`, so that the box itself can also make
  // the choice.
  const [chosen, setChosen] = useState<string[]>(['Noodles']);
  // Drives the first check box alone; the others have fixed props and no handler, so each keeps
  // showing one state.
  const [isAgreed, setAgreed] = useState(true);
  return (
    <>
      <Section title="One of a list">
        <DropdownSelector
          label="Who served you?"
          placeholder="Choose a server"
          options={servers}
          value={server}
          onChange={setServer}
        />
        <DropdownSelector placeholder="No label" options={servers} onChange={setServer} />
        <DropdownSelector
          label="Restaurant"
          options={servers}
          value={{ label: 'Osteria Lucia', icon: <StoreIconV2 />, info: 'Broadway' } as Server}
          onChange={setServer}
        />
      </Section>
      <Section title="Filters" wide>
        <Filter
          title="Distance"
          titleIcon={<StarIcon />}
          layout="row"
          noOfColumns={2}
          options={distances}
          selectedOption={distance}
          onSelectOption={setDistance}
        >
          {({ label }, isSelected) => (
            <Filter.Text isSelected={isSelected} hasContrastingBackground>
              {label}
            </Filter.Text>
          )}
        </Filter>
        <Filter
          title="Cuisine"
          isMultiSelect
          options={cuisines}
          selectedOptions={chosen}
          onSelectOptions={setChosen}
        >
          {({ label }, isSelected, press) => (
            <>
              <Filter.Checkbox isSelected={isSelected} onChange={press} />
              <Filter.Text isSelected={isSelected} hasContrastingBackground>
                {label}
              </Filter.Text>
            </>
          )}
        </Filter>
        <Filter
          title="Sort by"
          options={distances.slice(0, 2)}
          selectedOption={distance}
          onSelectOption={setDistance}
          optionStyle={styles.plain}
        >
          {({ label }, isSelected) => (
            <>
              <Filter.Radio isSelected={isSelected} />
              <Filter.Text isSelected={isSelected}>{label}</Filter.Text>
            </>
          )}
        </Filter>
      </Section>
      <Section title="Marks">
        <Caption text="Check boxes" />
        <View style={styles.row}>
          <CheckBox accessibilityLabel="Agree" active={isAgreed} onChange={setAgreed} />
          <CheckBox accessibilityLabel="Not active" />
          <CheckBox accessibilityLabel="Invalid" invalid />
          <CheckBox accessibilityLabel="Small, green" active size={18} activeColor="green" />
          <CheckBox accessibilityLabel="Disabled" disabled />
        </View>
        <Caption text="Radio buttons" />
        <View style={styles.row}>
          <RadioButton active />
          <RadioButton active variant="dot" color="green" />
          <RadioButton />
        </View>
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  plain: { backgroundColor: 'transparent' },
});
