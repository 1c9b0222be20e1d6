import { StyleSheet, View, type ViewProps } from 'react-native';
import { StarIcon, WarningIcon } from '@/ui/icons';
import { useTheme } from '@/ui/theme';
import { InfoText } from '@/ui/typography';
import { pillTexts } from './planTexts';

type PillProps = { status?: string; renewalLabel: string; isTrialActive?: boolean };

export function SubscriptionStatusPill({ status, renewalLabel, isTrialActive }: PillProps) {
  const { tileAction } = useTheme();
  const { word, detail } = pillTexts(status, renewalLabel);
  return (
    <PillContainer>
      <View style={styles.cell}>
        <View style={styles.icon}>
          {status === 'active' ? <StarIcon height={13} /> : <WarningIcon width={14} height={14} />}
        </View>
        <InfoText>{word}</InfoText>
      </View>
      {detail ? (
        <View style={[styles.cell, styles.second, { borderColor: tileAction }]}>
          <InfoText color={isTrialActive ? 'yellow' : 'fontColor'}>{detail}</InfoText>
        </View>
      ) : null}
    </PillContainer>
  );
}

export function PillContainer({ style, ...view }: ViewProps) {
  const { accentColor, tileColor } = useTheme();
  const own = { borderColor: accentColor, backgroundColor: tileColor };
  return <View {...view} style={[styles.pill, own, style]} />;
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    maxWidth: '100%',
    marginTop: 26,
    paddingHorizontal: 6,
    borderWidth: 1,
    borderRadius: 20,
    overflow: 'hidden',
  },
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: 9,
    paddingHorizontal: 12,
    paddingBottom: 8,
  },
  second: { flexShrink: 1, borderLeftWidth: 1 },
  icon: { marginTop: -2, marginRight: 6 },
});
