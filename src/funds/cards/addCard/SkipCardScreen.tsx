import { StyleSheet, View } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { useBranding } from '@/ui/enterprises/appConfig';
import type { PagerPageProps } from '@/ui/pager/pagerTypes';
import { spacing, useTheme } from '@/ui/theme';
import { Label, Title } from '@/ui/typography';

export function SkipCardScreen({ goBack, closeModal }: PagerPageProps) {
  const { insets, tileAccent, borderColor } = useTheme();
  const { appName } = useBranding();
  return (
    <View style={[styles.page, { marginBottom: insets.bottom }]}>
      <Title accessibilityRole="header">Are you sure?</Title>
      <Label color="placeholderColor" style={styles.reason}>
        Adding your card now will save you time when paying your bill with the {appName} app.
      </Label>
      <Button label="Add now, save time later" onPress={() => goBack()} />
      <Button
        label="Add later"
        color={tileAccent}
        onPress={() => closeModal?.()}
        style={[styles.later, { borderColor }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 10, padding: spacing.screenPadding },
  reason: { flex: 1, lineHeight: 23 },
  later: { borderWidth: 1 },
});
