import type { ComponentProps } from 'react';
import { StyleSheet, type TextStyle } from 'react-native';
import { useAppConfig } from '@/ui/enterprises/appConfig';
import { Touchable } from '@/ui/Touchable';
import { SubText, type TextProps } from '@/ui/typography';

export const PolicyLink = ({ style, ...touchable }: ComponentProps<typeof Touchable>) => (
  <Touchable accessibilityRole="link" {...touchable} style={[styles.link, style]} />
);

type TermsTextProps = TextProps & { align?: TextStyle['textAlign'] };

/** Faint by its colour: an opacity would also fade the link inside it. */
export const CreditWarning = ({ align = 'center', style, ...text }: TermsTextProps) => (
  <SubText color="placeholderColor" {...text} style={[styles.text, { textAlign: align }, style]} />
);

export const LinkText = (text: TermsTextProps) => <CreditWarning color="borderBlue" {...text} />;

/** The line under a purchase, which opens the edition's terms. */
export function PurchaseTerms() {
  const { links } = useAppConfig();
  return (
    <PolicyLink onPress={links.terms.open}>
      <CreditWarning>
        By purchasing, you agree to Savora's{'\n'}
        <LinkText>Terms of Service & Privacy Policy</LinkText>
      </CreditWarning>
    </PolicyLink>
  );
}

const styles = StyleSheet.create({
  link: { width: '100%', paddingVertical: 12 },
  text: { lineHeight: 17 },
});
