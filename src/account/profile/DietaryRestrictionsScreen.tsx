import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { sessionGuard } from '@/core/session';
import { patchUser } from '@/domain/member/currentUser';
import { useSelector } from '@/domain/selectors';
import type { AccountRoutes, ScreenProps } from '@/shell/routes';
import type { DietaryRestriction } from '@/store/records/user';
import { useAppDispatch } from '@/store/store';
import { updateUser } from '@/store/userSlice';
import { useAlert } from '@/ui/alert/useAlert';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { Concealable } from '@/ui/Concealable';
import { RadioButton } from '@/ui/fields/RadioButton';
import { pressedBySpace } from '@/ui/keyPresses';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { InfoText, Label } from '@/ui/typography';
import { dietaryListSelector, NO_RESTRICTIONS, toggleRestriction } from './dietaryList';

export function DietaryRestrictionsScreen({
  navigation,
}: ScreenProps<AccountRoutes, 'DietaryRestrictions'>) {
  const { type, backgroundColor, tileAccent } = useTheme();
  const dispatch = useAppDispatch();
  const { withError } = useAlert();
  const { dietaryRestrictions, userDietaryRestrictions } = useSelector(dietaryListSelector);
  const [chosen, setChosen] = useState(userDietaryRestrictions);
  const hasNone = chosen.includes(NO_RESTRICTIONS.slug);

  async function save() {
    const isCurrent = sessionGuard();
    try {
      const saved = await patchUser({ user: { dietary_restrictions: chosen } });
      if (!isCurrent()) return;
      dispatch(updateUser({ dietaryRestrictions: saved.dietaryRestrictions }));
      if (navigation.isFocused()) navigation.goBack();
    } catch (failure) {
      if (isCurrent()) withError(failure);
    }
  }

  const row = ({ name, slug }: DietaryRestriction, index = 0) => (
    <RestrictionRow
      key={slug}
      name={name}
      isChosen={chosen.includes(slug)}
      isFirst={index === 0}
      onPress={() => setChosen((before) => toggleRestriction(before, slug))}
    />
  );

  const block = [styles.block, { backgroundColor: type === 'light' ? tileAccent : '#120D15' }];
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <ScrollView scrollEnabled={!hasNone} contentContainerStyle={styles.content}>
        <InfoText opacity={0.48}>Always double check with your server.</InfoText>
        <View style={block}>{row(NO_RESTRICTIONS)}</View>
        <Animated.View style={[fading, hasNone && styles.faded]}>
          <Concealable hidden={hasNone} style={block}>
            {dietaryRestrictions.map(row)}
          </Concealable>
        </Animated.View>
      </ScrollView>
      <KeyboardAvoidButton label="Save" visible onPress={save} />
    </View>
  );
}

type RestrictionRowProps = {
  name: string;
  isChosen: boolean;
  isFirst: boolean;
  onPress: () => void;
};

function RestrictionRow({ name, isChosen, isFirst, onPress }: RestrictionRowProps) {
  const { separatorColor } = useTheme();
  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityLabel={name}
      aria-checked={isChosen}
      onPress={onPress}
      {...pressedBySpace(onPress)}
      style={[styles.row, !isFirst && { borderTopWidth: 1, borderTopColor: separatorColor }]}
    >
      <RadioButton active={isChosen} backgroundColor="transparent" />
      <Label>{name}</Label>
    </Touchable>
  );
}

const fading = { opacity: 1, transitionProperty: 'opacity', transitionDuration: '200ms' } as const;

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  content: { gap: 18, paddingTop: 4, paddingHorizontal: spacing.screenPadding, paddingBottom: 130 },
  block: { borderRadius: 16, overflow: 'hidden' },
  faded: { opacity: 0, pointerEvents: 'none' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.medium,
    minHeight: 56,
    paddingHorizontal: spacing.screenPadding,
    outlineOffset: -4,
  },
});
