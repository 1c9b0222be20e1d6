import { StyleSheet } from 'react-native';
import { Heading } from '@/ui/typography';
import { Choice } from './Choice';
import { Strip } from './Strip';

const SIZES = Array.from({ length: 20 }, (_, index) => index + 1);
const WIDTH = 56;
const GAP = 12;

type NumberSelectorProps = { guests: number; onChoose: (guests: number) => void };

/** The size of the party. */
export const NumberSelector = ({ guests, onChoose }: NumberSelectorProps) => (
  <Strip
    accessibilityLabel="Party size"
    data={SIZES}
    keyExtractor={String}
    pitch={WIDTH + GAP}
    first={Math.min(Math.max(guests - 2, 0), SIZES.length - 1)}
    initialNumToRender={10}
    maxToRenderPerBatch={10}
    renderItem={({ item: size }) => (
      <Choice isChosen={size === guests} onPress={() => onChoose(size)} style={styles.chip}>
        <Heading color={size === guests ? 'white' : 'fontColor'}>{size}</Heading>
      </Choice>
    )}
  />
);

const styles = StyleSheet.create({
  chip: { width: WIDTH, height: WIDTH, marginRight: GAP, borderRadius: WIDTH / 2 },
});
