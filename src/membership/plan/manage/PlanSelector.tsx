import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import type { SubscriptionLevel } from '@/store/records/cash';
import { RadioButton } from '@/ui/fields/RadioButton';
import { ChevronRightIcon } from '@/ui/icons';
import { Seperator } from '@/ui/layout/separators';
import { Touchable } from '@/ui/Touchable';
import { fonts, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BlockTitle, InfoText, SectionTitle } from '@/ui/typography';
import { isTrial } from './planChoices';

type SelectorProps = ViewProps & {
  /** The chosen level's id. */
  value?: number;
  levels: SubscriptionLevel[];
  onChange: (level: SubscriptionLevel) => void;
};

type RowType = { type?: 'radio' | 'link' };

/** The levels on sale, each with its price. */
export const SubscriptionLevelSelector = (selector: SelectorProps) => (
  <LevelList
    {...selector}
    describe={(level) => (
      <>
        <InfoText color="accentColor" style={styles.kind}>
          {isTrial(level) ? 'TRIAL' : level.name.toUpperCase()}
        </InfoText>
        <SectionTitle>
          {isTrial(level) ? `${level.freeMonthCount} Month Free Trial` : level.amountToChargeLabel}
        </SectionTitle>
        <Detail>{level.description}</Detail>
      </>
    )}
  />
);

/** The same by their titles, for a member who knows them. */
export const ExistingSubscriptionLevelSelector = (selector: SelectorProps & RowType) => (
  <LevelList
    {...selector}
    describe={(level) => (
      <>
        <SectionTitle>{level.title}</SectionTitle>
        <Detail>{level.amountToChargeLabel}</Detail>
      </>
    )}
  />
);

export const SubscriptionLevelBlock = ({
  level,
  style,
  ...view
}: ViewProps & { level: SubscriptionLevel }) => (
  <Frame {...view} style={[styles.block, style]}>
    <BlockTitle>{level.amountToChargeLabel}</BlockTitle>
    <InfoText opacity={0.6} mt={10}>
      {level.billingIntervalLabel}
    </InfoText>
  </Frame>
);

type LevelListProps = SelectorProps & RowType & { describe(level: SubscriptionLevel): ReactNode };

function LevelList({ type = 'radio', value, levels, onChange, describe, ...view }: LevelListProps) {
  return (
    <Frame {...(type === 'radio' && { role: 'radiogroup', 'aria-label': 'Plan' })} {...view}>
      {levels.map((level, index) => (
        <Fragment key={level.id}>
          {index > 0 && <Seperator />}
          <LevelOption
            type={type}
            isChosen={level.id === value}
            badge={level.badgeLabel}
            onPress={() => onChange(level)}
          >
            {describe(level)}
          </LevelOption>
        </Fragment>
      ))}
    </Frame>
  );
}

type LevelOptionProps = RowType & {
  isChosen: boolean;
  badge?: string;
  onPress: () => void;
  children: ReactNode;
};

function LevelOption({ type, isChosen, badge, onPress, children }: LevelOptionProps) {
  const { green, fontColor } = useTheme();
  const isRadio = type === 'radio';
  return (
    <Touchable
      accessibilityRole={type}
      aria-checked={isRadio ? isChosen : undefined}
      onPress={onPress}
      style={styles.row}
    >
      {isRadio && <RadioButton active={isChosen} />}
      <View style={styles.texts}>{children}</View>
      {badge ? (
        <InfoText center color="black" style={[styles.badge, { backgroundColor: green }]}>
          {badge}
        </InfoText>
      ) : null}
      {!isRadio && <ChevronRightIcon fill={fontColor} />}
    </Touchable>
  );
}

const Detail = ({ children }: { children: string }) => (
  <InfoText opacity={0.8} style={styles.detail}>
    {children}
  </InfoText>
);

function Frame({ style, ...view }: ViewProps) {
  const { separatorColor, tileAction } = useTheme();
  const own = { borderColor: separatorColor, backgroundColor: tileAction };
  return <View {...view} style={[styles.frame, own, style]} />;
}

const styles = StyleSheet.create({
  frame: { borderWidth: 1, borderRadius: 12, overflow: 'hidden' },
  block: { width: '100%', alignItems: 'center', paddingVertical: 26 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: spacing.screenPadding },
  texts: { flex: 1 },
  kind: {
    marginBottom: 6,
    fontFamily: fonts.bold,
    fontSize: ResponsiveSize(13),
    lineHeight: ResponsiveSize(14),
  },
  detail: { marginTop: 5, lineHeight: ResponsiveSize(18) },
  badge: {
    maxWidth: '32%',
    paddingTop: 10,
    paddingHorizontal: 12,
    paddingBottom: 8,
    borderRadius: 8,
    overflow: 'hidden',
    fontFamily: fonts.bold,
  },
});
