import { StyleSheet, View } from 'react-native';
import { HyperLink } from '@/ui/buttons/HyperLink';
import { useAppConfig } from '@/ui/enterprises/appConfig';
import { InfoText } from '@/ui/typography';
import { Agreement } from '../signUp/Agreement';

type TextMessageConsentProps = { value?: boolean; onChangeValue: (agreed: boolean) => void };

export function TextMessageConsent({ value = false, onChangeValue }: TextMessageConsentProps) {
  const { links } = useAppConfig();
  return (
    <Agreement
      label="I agree to receive text messages from Savora"
      active={value}
      onChange={onChangeValue}
    >
      <View style={styles.terms}>
        <InfoText style={styles.smallPrint}>
          I agree to receive text messages from Savora, including marketing messages, at the phone
          number provided. Message frequency varies. Reply HELP for help or STOP to cancel. Message
          &amp; data rates may apply.
        </InfoText>
        <InfoText style={styles.smallPrint}>
          View Savora's <HyperLink label="Terms of Use" url={links.terms.value ?? ''} /> &amp;{' '}
          <HyperLink label="Privacy Policy" url={links.privacy.value ?? ''} />.
        </InfoText>
      </View>
    </Agreement>
  );
}

const styles = StyleSheet.create({
  terms: { flex: 1, gap: 8 },
  smallPrint: { lineHeight: 20 },
});
