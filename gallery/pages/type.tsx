import { StyleSheet } from 'react-native';
import { HyperLink } from '@/ui/buttons/HyperLink';
import * as typography from '@/ui/typography';
import { Section } from '../frame';

const { BaseText, Bold, BalanceText, BalanceContainer, ExtraBold, InfoText, Label } = typography;

const sentence = 'Dinner for two at a corner table, with the window open and the balance paid.';
const texts = {
  Title: typography.Title,
  BlockTitle: typography.BlockTitle,
  CardTitle: typography.CardTitle,
  SectionTitle: typography.SectionTitle,
  Heading: typography.Heading,
  Label: typography.Label,
  InfoText: typography.InfoText,
  SubText: typography.SubText,
  BlockIntro: typography.BlockIntro,
  BaseText: typography.BaseText,
};

export const Type = () => (
  <>
    {Object.entries(texts).map(([name, Text]) => (
      <Section key={name} title={name}>
        <Text>Savora</Text>
        <Text>{sentence}</Text>
      </Section>
    ))}
    <Section title="Within a text">
      <Label>
        You have <Bold>$12.50</Bold> left, of <ExtraBold>$120.00</ExtraBold>.
      </Label>
      <InfoText numberOfLines={1}>{`One line only: ${sentence}`}</InfoText>
      <Label>
        By going on you agree to our <HyperLink url="https://savora.example/terms" label="terms" />{' '}
        and <HyperLink withUnderline url="https://savora.example/privacy" label="privacy policy" />.
      </Label>
      <BaseText center color="subFontColor">
        Centred and secondary
      </BaseText>
    </Section>
    <Section title="Balance">
      {['$5.00', '$1,234,567.89'].map((amount) => (
        <BalanceContainer key={amount} style={styles.pill}>
          <BalanceText>{amount}</BalanceText>
        </BalanceContainer>
      ))}
      <BalanceContainer style={styles.pill}>
        <BalanceText offer small>
          $25.00
        </BalanceText>
      </BalanceContainer>
    </Section>
  </>
);

const styles = StyleSheet.create({ pill: { alignSelf: 'flex-start' } });
