/*
 * Shows text fields in their various states: empty, filled, failing, with help, with icons, masked
 * and multiline, and code inputs beside them. Fields that can be edited keep their text in the
 * state of Fields, and the password goes through useTextInput with a validator. Several others get
 * a constant value and no change handler, because they only show one state.
 */
import { useState } from 'react';
import { AppOTPInput } from '@/ui/fields/AppOTPInput';
import { FormTextField } from '@/ui/fields/FormTextField';
import { useTextInput } from '@/ui/fields/formInput';
import { EmailIcon, LockIcon, SearchIcon } from '@/ui/icons';
import { useTheme } from '@/ui/theme';
import { Section } from '../frame';

/**
 * Gives true for a valid value and the message itself otherwise, so a caller must compare with
 * true and not test for truthiness: a message is truthy as well. The limit is inclusive, so seven
 * characters give the message and eight give true.
 */
const tooShort = (value: string) =>
  value.length >= 8 || 'A password has at least eight characters, one of them a digit';

export function Fields() {
  const [name, setName] = useState('');
  // Starts filled so that the clear button has something to clear.
  const [search, setSearch] = useState('Noodles');
  // Four characters fill only a part of the mask's first group of seven, so the field starts with
  // an unfinished code.
  const [code, setCode] = useState('GIFT');
  // The starting value has six characters and fails the validator. The field falls back to calling
  // tooShort itself while the hook holds no error, so the message is there from the first render.
  // That prop must stay after the spread of password, which would otherwise overwrite it.
  const password = useTextInput('secret', tooShort);
  // The code inputs take their border colour from the caller, so the invalid one needs the theme's
  // red in addition to its invalid flag.
  const theme = useTheme();
  const [note, setNote] = useState('');
  return (
    <>
      <Section title="Empty and filled">
        <FormTextField label="First name" value={name} onChangeValue={setName} />
        <FormTextField label="Last name" value="Okonkwo-Fitzgerald of Upper Chelmsford-on-Sea" />
        <FormTextField label="City" placeholder="Where do you live?" value="" />
        <FormTextField label="The name that shall stand on the card, in capitals" value="" />
      </Section>
      <Section title="Errors and help">
        <FormTextField
          label="Password"
          secureTextEntry
          {...password}
          validationError={password.validationError ?? String(tooShort(password.value))}
        />
        <FormTextField label="Phone" value="212 555" invalid />
        <FormTextField
          label="E-mail"
          value=""
          helpText="We send your receipts there, and nothing else unless you ask us to."
        />
      </Section>
      <Section title="Icons and clearing">
        <FormTextField label="E-mail" icon={EmailIcon} value="ana@savora.example" />
        <FormTextField
          rounded
          accessibilityLabel="Search"
          placeholder="Search"
          icon={SearchIcon}
          clearButtonMode="always"
          value={search}
          onChangeValue={setSearch}
        />
        <FormTextField label="Account" rightIcon={LockIcon} editable={false} value="House" />
      </Section>
      <Section title="A code from a message">
        <AppOTPInput autoFocus={false} otpBorder={theme.borderColor} />
        <AppOTPInput autoFocus={false} invalid otpBorder={theme.red} />
      </Section>
      <Section title="Masks and long texts">
        <FormTextField
          label="Gift code"
          mask="[_______]{-}[____]{-}[_______]"
          autoCapitalize="characters"
          value={code}
          onChangeValue={setCode}
        />
        <FormTextField
          label="A message for your friend"
          largeField
          multiline
          value={note}
          onChangeValue={setNote}
          style={{ height: 140 }}
        />
      </Section>
    </>
  );
}
