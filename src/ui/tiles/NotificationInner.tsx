import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/colors';
import { fonts, type Theme, useTheme } from '../theme';
import { ResponsiveSize } from '../theme/responsive';
import { InfoText, Label } from '../typography';

type NotificationType = 'error' | 'warning' | 'link' | 'offer' | 'tile';

export type NotificationContent = {
  type?: NotificationType;
  icon?: ReactNode;
  /** The colour of the box around the icon, in place of the type's own. */
  iconTint?: string;
  title?: string;
  /** A text, or one with bold parts. */
  description: ReactNode;
};

type InnerProps = NotificationContent & {
  /** A banner has room for two lines, its title included. */
  isInBanner?: boolean;
};

/** About so many letters fit into one line of a banner. */
const LINE_LENGTH = 34;

/** The colours that a type stands for: of the banner, of what is written on it, of the icon's box. */
export function notificationColors(type: NotificationType | undefined, theme: Theme) {
  if (type === 'error') return { fill: colors.red, text: colors.white, box: colors.red };
  const boxes: Partial<Record<NotificationType, string>> = {
    warning: theme.primaryActionColor,
    link: colors.green,
    offer: colors.green,
  };
  return {
    fill: theme.tileColor,
    text: theme.fontColor,
    box: (type && boxes[type]) ?? theme.tileColor,
  };
}

/** What banners and action tiles have in common. It fills the row that it stands in. */
export function NotificationInner(props: InnerProps) {
  const { type, icon, iconTint, title, description, isInBanner } = props;
  const { text, box } = notificationColors(type, useTheme());
  // Two small lines can be read. One that has shrunk to fit can't, and a browser cuts it off.
  const isDense =
    isInBanner &&
    Boolean(title) &&
    typeof description === 'string' &&
    description.length > LINE_LENGTH;
  const lines = title && !isDense ? 1 : 2;
  return (
    <>
      {icon && <View style={[styles.icon, { backgroundColor: iconTint ?? box }]}>{icon}</View>}
      <View style={styles.texts}>
        {title && (
          <Label numberOfLines={1} adjustsFontSizeToFit color={text} style={styles.title}>
            {title}
          </Label>
        )}
        <InfoText
          numberOfLines={isInBanner ? lines : undefined}
          adjustsFontSizeToFit
          color={text}
          style={isDense ? styles.dense : styles.description}
        >
          {description}
        </InfoText>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    marginRight: 10,
    borderRadius: 12,
  },
  texts: { flex: 1 },
  title: { marginBottom: 4, fontFamily: fonts.bold },
  description: { lineHeight: ResponsiveSize(18) },
  dense: { marginTop: -2, fontSize: ResponsiveSize(12), lineHeight: ResponsiveSize(14) },
});
