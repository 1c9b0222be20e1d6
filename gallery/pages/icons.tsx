/*
 * Draws the icons of several modules, grouped by module, and two animated ones in a section of
 * their own. Families walks through the namespace imports, so an icon newly exported from one of
 * them appears without a change here. Specimen draws an icon twice, to compare a given fill with
 * the icon's own colours. FadingIcon stands apart because its fill is an animated value and not a
 * string.
 */
import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDerivedValue, withTiming } from 'react-native-reanimated';
import { GalleryViewIcon } from '@/explore/sheet/GalleryView';
import { IconButton } from '@/ui/buttons/IconButton';
import { AnimatedListViewIcon } from '@/ui/icons';
import * as arrows from '@/ui/icons/arrows';
import * as cards from '@/ui/icons/cards';
import type { IconProps } from '@/ui/icons/drawing';
import * as food from '@/ui/icons/food';
import * as gifts from '@/ui/icons/gifts';
import * as hearts from '@/ui/icons/hearts';
import * as marks from '@/ui/icons/marks';
import * as money from '@/ui/icons/money';
import * as pictures from '@/ui/icons/pictures';
import * as places from '@/ui/icons/places';
import * as plusAndMinus from '@/ui/icons/plusAndMinus';
import * as things from '@/ui/icons/things';
import { useTheme } from '@/ui/theme';
import { SubText } from '@/ui/typography';
import { Section } from '../frame';

/**
 * The keys serve as section titles and their order is the order on the page. A new icon module has
 * to be imported and entered here before its icons show up.
 */
const families = {
  arrows,
  marks,
  plusAndMinus,
  money,
  cards,
  places,
  food,
  gifts,
  hearts,
  things,
  pictures,
};

/**
 * Icons share one type here so that Specimen can pass the same props to whichever it gets. Count
 * and textColor are optional additions for icons that draw a text or number.
 */
type Icon = ComponentType<IconProps & { count?: number; textColor?: string }>;

export const Icons = () => (
  <>
    <Families />
    <Section title="animated">
      <FadingIcon />
      <GalleryViewIcon width={22} height={22} />
    </Section>
  </>
);

/**
 * The button flips a boolean, and the colour runs to its new value instead of jumping.
 */
function FadingIcon() {
  const { green, red } = useTheme();
  const [isOn, setOn] = useState(false);
  // The derived value is computed again when isOn or a theme colour changes. Returning withTiming
  // makes it animate from the present colour to the target, so a press in the middle of a fade
  // turns back from there. The icon gets the shared value itself, not a colour string.
  const color = useDerivedValue(() => withTiming(isOn ? green : red));
  return (
    <IconButton accessibilityLabel="Change the colour" size={44} onPress={() => setOn(!isOn)}>
      <AnimatedListViewIcon width={30} height={22} fill={color} />
    </IconButton>
  );
}

/**
 * A module may export helpers beside its icons. Only names with a capital first letter are taken
 * as components: ArrowIcon would pass, arrowPath would not. The cast below relies on that naming,
 * so a capitalised export that is no component would break the rendering.
 */
const Families = () =>
  Object.entries(families).map(([family, icons]) => (
    <Section key={family} title={family}>
      <View style={styles.icons}>
        {Object.entries(icons)
          .filter(([name]) => /^[A-Z]/.test(name))
          .map(([name, icon]) => (
            <Specimen key={name} name={name} icon={icon as Icon} />
          ))}
      </View>
    </Section>
  ));

/** In a colour of the caller, and in the icon's own colours on a middle grey. */
function Specimen({ name, icon: Icon }: { name: string; icon: Icon }) {
  // The prop is renamed to Icon above because JSX treats a lower-case tag as a built-in element.
  // The first box passes a fill and the second leaves it out, which is the whole difference
  // between the two.
  const { green, tileColor } = useTheme();
  return (
    <View style={styles.specimen}>
      <View style={styles.pair}>
        <View style={[styles.box, { backgroundColor: tileColor }]}>
          <Icon fill={green} count={12} textColor="white" style={styles.icon} />
        </View>
        <View style={[styles.box, styles.grey]}>
          <Icon count={12} textColor="white" style={styles.icon} />
        </View>
      </View>
      <SubText center>{name}</SubText>
    </View>
  );
}

/**
 * A box is at least 50 by 50, so small icons line up, and it may grow for wide ones up to the
 * width of its parent.
 */
const styles = StyleSheet.create({
  icons: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
  specimen: { alignItems: 'center', minWidth: 100, maxWidth: '100%', gap: 6 },
  pair: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 50,
    maxWidth: '100%',
    minHeight: 50,
    padding: 6,
  },
  icon: { maxWidth: '100%' },
  grey: { backgroundColor: '#777' },
});
