import { View } from 'react-native';
import { NewsTile } from '../news/NewsTile';
import { ReceiptWithCheckmark } from './ReceiptWithCheckmark';

export const IntroToSavoraTile = () => (
  <NewsTile
    title="INTRO TO SAVORA"
    description="Learn how easy it is to pay with Savora"
    secondarySubtext="Become a Savora pro before you visit."
    renderTexturedBackground={false}
    logo={
      // In a browser the bare drawing would shrink into the logo's box.
      <View>
        <ReceiptWithCheckmark />
      </View>
    }
  />
);
