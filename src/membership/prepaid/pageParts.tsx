import { LinearGradient } from 'expo-linear-gradient';
import { useMemo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { hexWithOpacity } from '@/core/colors';
import { LocationMap } from '@/locations/map/Map';
import { Concealable } from '@/ui/Concealable';
import { ExpandIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { type TextProps, Title } from '@/ui/typography';
import type { CashViewProps } from './viewProps';

/** Lets what lies beneath fade into the page. */
export function PageGradient() {
  const { backgroundColor } = useTheme();
  return (
    <LinearGradient
      colors={[hexWithOpacity(backgroundColor, 0.6), backgroundColor]}
      locations={[0, 0.55]}
      style={styles.gradient}
    />
  );
}

export const PageTitle = ({ style, ...text }: TextProps) => (
  <Title center accessibilityRole="header" {...text} style={[styles.title, style]} />
);

type MiniMapProps = Pick<CashViewProps, 'locations' | 'region' | 'onOpenMap'> & {
  label: string;
  iconTurn?: `${number}deg`;
};

/** Where the cash can be spent. All of it is one button. */
export function MiniMap({ locations, region, onOpenMap, label, iconTurn = '0deg' }: MiniMapProps) {
  const { tileColor, fontColor } = useTheme();
  // The map clusters each new list anew.
  const placed = useMemo(() => locations.filter(({ location }) => location.longitude), [locations]);
  return (
    <View style={styles.frame}>
      <Concealable hidden style={styles.map}>
        <LocationMap disabled showsUserLocation locations={placed} initialRegion={region} />
      </Concealable>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={label}
        onPress={onOpenMap}
        style={styles.cover}
      >
        <View
          style={[styles.expand, { backgroundColor: tileColor, transform: [{ rotate: iconTurn }] }]}
        >
          <ExpandIcon fill={fontColor} />
        </View>
      </Touchable>
    </View>
  );
}

/** Lies over the lower edge of the map. */
export function SheetOverMap({ style, ...view }: ViewProps) {
  const { backgroundColor } = useTheme();
  return <View {...view} style={[styles.sheet, { backgroundColor }, style]} />;
}

const styles = StyleSheet.create({
  gradient: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  title: {
    paddingHorizontal: spacing.screenPadding,
    fontFamily: fonts.extrabold,
    lineHeight: ResponsiveSize(32),
  },
  frame: {
    width: '100%',
    height: 310,
    marginTop: 24,
    borderTopLeftRadius: 22,
    borderTopRightRadius: 22,
    overflow: 'hidden',
  },
  map: { flex: 1, pointerEvents: 'none' },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'flex-end',
    padding: 14,
    backgroundColor: 'rgba(0, 0, 0, 0.1)',
  },
  expand: { padding: 10, borderRadius: 10 },
  sheet: { width: '100%', marginTop: -22, borderTopLeftRadius: 22, borderTopRightRadius: 22 },
});
