import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useNavigation } from '@/shell/useNavigation';
import { ClosingHeader } from '@/ui/layout/ClosingHeader';
import { SafeAreaView } from '@/ui/layout/safeArea';
import { Seperator } from '@/ui/layout/separators';
import { useTheme } from '@/ui/theme';

type CardScreenProps = { title: string; children: ReactNode };

/** The frame of settings, policies and help: a title above a card, with lines between its rows. */
export function CardScreen({ title, children }: CardScreenProps) {
  const navigation = useNavigation();
  const { tileColor, tileAccent, insets } = useTheme();
  return (
    <SafeAreaView color={tileColor} showSeperator={false}>
      <ClosingHeader title={title} onPress={() => navigation.goBack()} style={styles.header} />
      <ScrollView bounces={false} contentContainerStyle={{ paddingBottom: insets.bottom + MARGIN }}>
        <View style={[styles.card, { backgroundColor: tileAccent }]}>
          {Children.toArray(children).map((row, index) => (
            <Fragment key={isValidElement(row) ? row.key : index}>
              {index > 0 && <Seperator />}
              {row}
            </Fragment>
          ))}
        </View>
      </ScrollView>
    </SafeAreaView>
  );
}

const MARGIN = 30;

const styles = StyleSheet.create({
  header: { marginHorizontal: MARGIN, marginVertical: 12 },
  card: { marginHorizontal: MARGIN, borderRadius: 16, overflow: 'hidden' },
});
