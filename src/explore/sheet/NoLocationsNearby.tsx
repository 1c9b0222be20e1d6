import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { StoreIcon } from '@/ui/icons/places';
import { spacing, useTheme } from '@/ui/theme';
import { Heading, Label } from '@/ui/typography';

type NoLocationsNearbyProps = { showButtonAction: boolean; expandMapRegion(): Promise<void> };

export function NoLocationsNearby({ showButtonAction, expandMapRegion }: NoLocationsNearbyProps) {
  const { type, tileAccent, fontColor } = useTheme();
  return (
    <Notice
      title="No nearby results"
      subtitle={
        showButtonAction
          ? 'Adjust your filters or tap below\nto zoom out'
          : 'Adjust your filters or search'
      }
    >
      {showButtonAction && (
        <Button
          rounded
          label="Show locations farther away"
          color={type === 'dark' ? '#272A36' : tileAccent}
          onPress={expandMapRegion}
          style={styles.zoomOut}
          textStyle={[styles.label, { color: fontColor }]}
        />
      )}
    </Notice>
  );
}

export function UnableToLoadLocations({ onRefresh }: { onRefresh(): void }) {
  const { borderColor } = useTheme();
  return (
    <Notice title="Unable to load results" subtitle="Retry or clear your search.">
      <Button
        rounded
        label="Retry"
        onPress={onRefresh}
        style={[styles.retry, { borderColor }]}
        textStyle={styles.label}
      />
    </Notice>
  );
}

type NoticeProps = { title: string; subtitle: string; children: ReactNode };

function Notice({ title, subtitle, children }: NoticeProps) {
  const { accentColor } = useTheme();
  return (
    <View style={styles.notice}>
      <StoreIcon width={44} height={44} fill={accentColor} style={styles.icon} />
      <Heading center role="heading">
        {title}
      </Heading>
      <Label center color="secondaryTextColor" style={styles.subtitle}>
        {subtitle}
      </Label>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', paddingHorizontal: spacing.screenPadding },
  icon: { marginTop: 15, marginBottom: 24 },
  subtitle: { marginTop: 8, lineHeight: 20 },
  zoomOut: { alignSelf: 'stretch', marginTop: 20 },
  retry: { width: 180, height: 48, marginTop: 20, paddingVertical: 0, borderWidth: 1 },
  label: { fontSize: 16 },
});
