import { StyleSheet } from 'react-native';
import { isVynGroup } from '@/domain/catalog/isVynGroup';
import { sellsCredit } from '@/domain/catalog/sellsCredit';
import type { BrandGroup } from '@/domain/entities';
import { universalLocationsLabel } from '@/domain/labels';
import { useSettings } from '@/domain/storeHooks';
import { CreditSold } from '@/funds/cash/topUp/CreditSold';
import { TopUpButtons } from '@/funds/cash/topUp/TopUpButtons';
import { useCashAccount } from '@/funds/cash/useCashAccount';
import { useNavigation } from '@/shell/useNavigation';
import { ChevronRightIcon } from '@/ui/icons/arrows';
import { OutlineInfoIcon } from '@/ui/icons/marks';
import { useModal } from '@/ui/modals/useModal';
import { Touchable } from '@/ui/Touchable';
import { spacing, useTheme } from '@/ui/theme';
import { Label } from '@/ui/typography';
import { Inset, Section } from './Section';

type TopUpProps = { group: BrandGroup };

/** Sells the prepaid cash where it can be spent here, and else the group's own credit. */
export function TopUpBlock({ group }: TopUpProps) {
  const { country } = useSettings();
  const Block = country === 'US' && group.passSupported ? PassTopUpBlock : LegacyTopUpBlock;
  return <Block group={group} />;
}

function PassTopUpBlock({ group }: TopUpProps) {
  const { options, passActive } = useCashAccount();
  const { openModal } = useModal();
  return (
    <Section
      title="Add to your available balance"
      subtitle={`Add to your Savora balance to dine here and ${universalLocationsLabel()}+ locations`}
    >
      {sellsCredit(group) ? (
        <Inset>
          <TopUpButtons
            options={options}
            showRadioButtons={false}
            showWarning={false}
            onChange={(selectedOption) => openModal('TopUp', { selectedOption })}
          />
          {!passActive && <LearnMore />}
        </Inset>
      ) : (
        <Inset>
          <CreditSold />
        </Inset>
      )}
    </Section>
  );
}

function LearnMore() {
  const { tileAction, fontColor } = useTheme();
  const navigation = useNavigation();
  return (
    <Touchable
      accessibilityRole="button"
      onPress={() => navigation.navigate('PassMarketing')}
      style={[styles.learnMore, { backgroundColor: tileAction }]}
    >
      <OutlineInfoIcon fill={fontColor} />
      <Label style={styles.label}>Learn more about Savora Pass</Label>
      <ChevronRightIcon fill={fontColor} />
    </Touchable>
  );
}

function LegacyTopUpBlock({ group }: TopUpProps) {
  const { openModal } = useModal();
  return (
    <Section title={legacyTitle(group)}>
      {sellsCredit(group) ? (
        <Inset>
          <TopUpButtons
            options={group.creditOptions}
            showRadioButtons={false}
            onChange={(selectedOption) => openModal('TopUp', { group, selectedOption })}
          />
        </Inset>
      ) : (
        <Inset>
          <CreditSold />
        </Inset>
      )}
    </Section>
  );
}

function legacyTitle(group: BrandGroup) {
  if (isVynGroup(group)) return 'Support local and buy a voucher';
  return group.balance === 0 ? 'Purchase a House Account' : 'Top up your House Account';
}

const styles = StyleSheet.create({
  learnMore: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: 10,
    padding: spacing.screenPadding,
    borderRadius: 8,
  },
  label: { flex: 1 },
});
