/*
 * Stacks two blocks: the earnings with the receipt buttons, then the children that the variant
 * passes in. With nothing earned the cash back tile is left out, and the buttons stay.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CashBackEarnedTile } from './CashBackEarnedTile';
import { EnteringBlock } from './EnteringBlock';
import { ReceiptButtons } from './ReceiptButtons';
import { FIRST_ENTRY, useStaggeredEntry } from './useStaggeredEntry';
import type { PaySuccessVariantProps } from './variantProps';

/** What was earned and the receipt, above a variant's suggestions of where to spend it. */
export function VariantContainer(props: PaySuccessVariantProps & { children: ReactNode }) {
  const { creditBackEarned, children } = props;
  // Both blocks are given the same entry, so neither is set to wait for the other.
  const [earnings, suggestions] = useStaggeredEntry([FIRST_ENTRY, FIRST_ENTRY]);
  return (
    <View style={styles.container}>
      <EnteringBlock entry={earnings} style={styles.earnings}>
        {creditBackEarned.value > 0 && <CashBackEarnedTile creditBackEarned={creditBackEarned} />}
        <ReceiptButtons {...props} />
      </EnteringBlock>
      <EnteringBlock entry={suggestions}>{children}</EnteringBlock>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { marginTop: 16 },
  earnings: { gap: 12 },
});
