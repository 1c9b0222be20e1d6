// The titled blocks of an item: one for a modifier group, one for a portion.
import {
  type ReactNode,
  type Ref,
  type RefObject,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { fadeNextLayout } from '@/platform/display/layoutFade';
import { ChevronIcon } from '@/ui/icons';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { Heading, InfoText, Label, SubText } from '@/ui/typography';
import type { ResolvedPortion } from '../model/item/itemChoices';
import { isRequired } from '../model/item/validity';
import type { GroupSelections } from '../model/selections';
import { type GroupProps, InlineModifiersOptions, LAYOUT_FADE } from './InlineModifiersOptions';

export type ModifierBlockHandle = {
  containerRef: RefObject<View | null>;
  /** Marks the block as incomplete until its next change, and within it the group with that id. */
  flag: (posId?: string) => void;
  /** Only a portion has groups to open. */
  openModifier?: (posId?: string) => void;
};

type Handled = { ref?: Ref<ModifierBlockHandle> };

export function ModifierBlock({ ref, setSelections, ...group }: GroupProps & Handled) {
  const { name, maxSelections, modifierOptions } = group.modifier;
  const { containerRef, mark, clearMark } = useBlockHandle(ref);
  if (modifierOptions.length === 0) return null;

  return (
    <Block
      ref={containerRef}
      name={name}
      hint={maximumHint(maxSelections)}
      required={isRequired(group.modifier)}
      flagged={mark !== undefined}
    >
      <InlineModifiersOptions
        {...group}
        invalidModifier={mark}
        setSelections={(selections) => {
          clearMark();
          setSelections(selections);
        }}
      />
    </Block>
  );
}

function maximumHint(maxSelections?: number) {
  if (!maxSelections) return undefined;
  return maxSelections > 1 ? `Choose up to ${maxSelections}` : 'Choose 1';
}

type SectionProps = Handled &
  Pick<GroupProps, 'itemQuantity' | 'itemAvailability'> & {
    modifier: ResolvedPortion;
    selections: GroupSelections;
    setSelections: (selections: GroupSelections) => void;
  };

/** A portion's groups, of which one at a time is open. */
export function SectionModifierBlock(props: SectionProps) {
  const { ref, modifier: portion, selections, setSelections, ...stock } = props;
  const { separatorColor } = useTheme();
  const [openId, setOpenId] = useState(portion.modifiers[0]?.posId);
  const { containerRef, mark, clearMark } = useBlockHandle(ref, openModifier);

  function openModifier(posId?: string) {
    fadeNextLayout(LAYOUT_FADE);
    setOpenId(posId);
  }

  return (
    <Block
      ref={containerRef}
      name={portion.name}
      hint={`Choose ${portion.modifiers.length}`}
      required={portion.modifiers.some(isRequired)}
      flagged={mark !== undefined}
    >
      {portion.modifiers.map((group) => {
        const { posId, name } = group;
        const isOpen = posId === openId;
        return (
          <View key={posId}>
            <View style={[styles.rule, { backgroundColor: separatorColor }]} />
            <SectionHeader
              {...{ name, isOpen }}
              flagged={mark === posId}
              onPress={() => openModifier(isOpen ? undefined : posId)}
            />
            {isOpen && (
              <InlineModifiersOptions
                {...stock}
                modifier={group}
                invalidModifier={mark}
                selections={selections[posId] ?? {}}
                setSelections={(picks) => {
                  clearMark();
                  setSelections({ ...selections, [posId]: picks });
                }}
              />
            )}
          </View>
        );
      })}
    </Block>
  );
}

function useBlockHandle(ref: Handled['ref'], openModifier?: ModifierBlockHandle['openModifier']) {
  const containerRef = useRef<View>(null);
  const [mark, setMark] = useState<string>();
  useImperativeHandle(ref, () => ({
    containerRef,
    flag: (posId = 'any') => setMark(posId),
    openModifier,
  }));
  return { containerRef, mark, clearMark: () => setMark(undefined) };
}

type BlockProps = {
  ref: Ref<View>;
  name: string;
  hint?: string;
  required: boolean;
  flagged: boolean;
  children: ReactNode;
};

function Block({ ref, name, hint, required, flagged, children }: BlockProps) {
  const { red, separatorColor, tileAction } = useTheme();
  const borders = flagged
    ? { borderColor: red }
    : { borderTopColor: separatorColor, borderBottomColor: 'transparent' };
  return (
    <View ref={ref} role="group" aria-label={name} style={[styles.block, borders]}>
      <View style={styles.header}>
        <View style={styles.titles}>
          <Heading accessibilityRole="header" numberOfLines={1}>
            {name}
          </Heading>
          {hint && <InfoText color="secondaryTextColor">{hint}</InfoText>}
        </View>
        <View style={[styles.pill, { backgroundColor: flagged ? red : tileAction }]}>
          <SubText
            color={flagged ? 'white' : required ? 'fontColor' : 'secondaryTextColor'}
            style={required && styles.bold}
          >
            {required ? 'Required' : 'Optional'}
          </SubText>
        </View>
      </View>
      {children}
    </View>
  );
}

type SectionHeaderProps = { name: string; isOpen: boolean; flagged: boolean; onPress: () => void };

function SectionHeader({ name, isOpen, flagged, onPress }: SectionHeaderProps) {
  const turn = useAnimatedStyle(() => ({
    transform: [{ rotate: withTiming(isOpen ? '180deg' : '0deg') }],
  }));
  return (
    <Touchable
      accessibilityRole="button"
      aria-expanded={isOpen}
      onPress={onPress}
      style={styles.sectionHeader}
    >
      <Label color={flagged ? 'red' : 'fontColor'} style={[styles.titles, styles.bold]}>
        {name}
      </Label>
      <Animated.View style={turn}>
        <ChevronIcon />
      </Animated.View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  block: { borderTopWidth: 1, borderBottomWidth: 1, paddingBottom: 8 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    paddingTop: 20,
    paddingBottom: spacing.small,
    paddingHorizontal: spacing.screenPadding,
  },
  titles: { flex: 1, gap: 5 },
  pill: { paddingVertical: 7, paddingHorizontal: spacing.small, borderRadius: 100 },
  bold: { fontFamily: fonts.bold },
  rule: { height: StyleSheet.hairlineWidth, marginHorizontal: spacing.screenPadding },
  sectionHeader: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingLeft: spacing.screenPadding,
    paddingRight: spacing.screenPadding + 8,
    outlineOffset: -2,
  },
});
