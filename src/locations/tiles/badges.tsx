import { useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { colors, hexWithOpacity } from '@/core/colors';
import { Sweep } from '@/ui/feedback/Sweep';
import { PercentageBubbleIcon } from '@/ui/icons/money';
import { useTheme } from '@/ui/theme';
import { RewardsStar } from '@/ui/tiles/RewardsStar';
import { InfoText, SubText } from '@/ui/typography';

type BadgeProps = {
  label: string;
  large?: boolean;
  /** Dark, for a badge that lies over a photo. */
  translucent?: boolean;
};

export function RewardBadge({ label, ...look }: BadgeProps & { highlight?: boolean }) {
  return (
    <RewardBadgeContainer {...look}>
      <BadgeInner large={look.large}>
        <RewardsStar width={14} height={20} fill={colors.yellow} />
        {look.large ? (
          <InfoText color="white">{label}</InfoText>
        ) : (
          <SubText style={styles.smallReward}>{label}</SubText>
        )}
      </BadgeInner>
    </RewardBadgeContainer>
  );
}

type CreditBackBadgeProps = BadgeProps & ViewProps & { disabled?: boolean; shimmer?: boolean };

export function CreditBackBadge({ label, ...container }: CreditBackBadgeProps) {
  const { large, translucent, disabled, shimmer } = container;
  const [width, setWidth] = useState(0);
  const Text = large ? InfoText : SubText;
  const isWhite = translucent || (large && !shimmer);
  return (
    <RewardBadgeContainer {...container}>
      <BadgeInner large={large} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        <PercentageBubbleIcon
          width={14}
          height={20}
          fill={disabled ? colors.subtleGrey : colors.yellow}
        />
        <Text color={isWhite ? 'white' : 'fontColor'}>{label}</Text>
        {shimmer && <Sweep across={width} band={120} color={colors.yellow} strength={0.2} />}
      </BadgeInner>
    </RewardBadgeContainer>
  );
}

type ContainerProps = Omit<CreditBackBadgeProps, 'label'> & { highlight?: boolean };

function RewardBadgeContainer(props: ContainerProps) {
  const { large, translucent, highlight, shimmer, disabled, style, ...view } = props;
  const theme = useTheme();
  const ownBackground = shimmer ? hexWithOpacity(colors.yellow, 0.1) : theme.tileAction;
  const backgroundColor = translucent ? hexWithOpacity(colors.midnightDark, 0.8) : ownBackground;
  const isGolden = highlight || shimmer;
  const hasBorder = isGolden || (!large && theme.type === 'light');
  return (
    <View
      {...view}
      style={[
        styles.pill,
        { backgroundColor },
        hasBorder && { borderWidth: 1, borderColor: isGolden ? colors.yellow : theme.borderColor },
        disabled && styles.disabled,
        style,
      ]}
    />
  );
}

const BadgeInner = ({ large, ...view }: ViewProps & { large?: boolean }) => (
  <View {...view} style={[styles.inner, large ? styles.large : styles.small]} />
);

const styles = StyleSheet.create({
  pill: { flexDirection: 'row', alignSelf: 'flex-start', borderRadius: 50 },
  inner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderRadius: 50,
    overflow: 'hidden',
  },
  large: { paddingVertical: 6, paddingHorizontal: 12 },
  small: { paddingVertical: 3, paddingHorizontal: 8 },
  smallReward: { fontSize: 12, lineHeight: 13 },
  disabled: { opacity: 0.5 },
});
