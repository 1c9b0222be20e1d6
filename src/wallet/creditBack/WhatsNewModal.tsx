import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { hexWithOpacity } from '@/core/colors';
import { Image } from '@/ui/Image';
import {
  CalenderWithTime,
  CrossIcon,
  type IconProps,
  MoneyMagnifyingGlass,
  PercentageBubbleIcon,
} from '@/ui/icons';
import { ThinLineSeperator } from '@/ui/layout/separators';
import type { ModalProps } from '@/ui/modals';
import { ModalSheet, noHandle } from '@/ui/modals/ModalSheet';
import { useModalTitle } from '@/ui/modals/modalTitle';
import { Touchable } from '@/ui/Touchable';
import { fonts, useTheme } from '@/ui/theme';
import { BlockTitle, Bold, InfoText, Label } from '@/ui/typography';

declare module '@/ui/modals' {
  interface ModalParams {
    WhatsNew: object;
  }
}

/** Announces the latest change. New content needs a new `LATEST_WHATS_NEW_VERSION`. */
export function WhatsNewModal(modal: ModalProps<'WhatsNew'>) {
  const { tileColor, darkGrey, insets } = useTheme();
  useModalTitle("What's new!");
  return (
    <ModalSheet {...modal} handleComponent={noHandle}>
      <Image source={require('@/assets/images/happy-restaurant.jpg')} style={styles.picture} />
      <Touchable
        accessibilityRole="button"
        accessibilityLabel="Close"
        hitSlop={16}
        onPress={() => modal.closeModal()}
        style={[styles.close, { backgroundColor: hexWithOpacity(darkGrey, 0.7) }]}
      >
        <CrossIcon width={12} height={12} fill="white" />
      </Touchable>
      <View
        style={[styles.content, { backgroundColor: tileColor, paddingBottom: insets.bottom + 20 }]}
      >
        <Label color="accentColor" style={styles.tagLine}>
          What's new!
        </Label>
        <BlockTitle accessibilityRole="header" mv={8}>
          Rewards that support restaurants
        </BlockTitle>
        <InfoText color="secondaryTextColor" style={styles.text}>
          Rewards now vary by day, so you can unlock higher Savora Cash Back on select days.
        </InfoText>
        <ThinLineSeperator />
        <View style={styles.points}>
          <Point
            Icon={PercentageBubbleIcon}
            name="Savora rewards"
            text="Earn up to 25% Savora Cash Back on select days and restaurants"
          />
          <Point
            Icon={CalenderWithTime}
            name="Dynamic rates"
            text="Savora Cash Back changes by day throughout the week"
          />
          <Point
            Icon={MoneyMagnifyingGlass}
            name="Plan ahead"
            text="Check the map or restaurant details to find the best rewards"
          />
        </View>
      </View>
    </ModalSheet>
  );
}

type PointProps = { Icon: ComponentType<IconProps>; name: string; text: string };

function Point({ Icon, name, text }: PointProps) {
  const { type, midnight, yellow } = useTheme();
  const isLight = type === 'light';
  const color = isLight ? 'black' : '#bebebe';
  return (
    <View style={styles.point}>
      <View style={[styles.disc, { backgroundColor: isLight ? '#E8E7E9' : midnight }]}>
        <Icon width={18} height={18} fill={yellow} />
      </View>
      <InfoText color={color} style={[styles.text, styles.fill]}>
        <Bold color={color}>{name}</Bold>
        {` — ${text}`}
      </InfoText>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: 162 },
  close: {
    position: 'absolute',
    top: 12,
    right: 12,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
  },
  content: { padding: 20 },
  tagLine: { fontFamily: fonts.bold },
  text: { lineHeight: 20 },
  points: { gap: 16 },
  point: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  disc: { width: 42, height: 42, alignItems: 'center', justifyContent: 'center', borderRadius: 21 },
  fill: { flex: 1 },
});
