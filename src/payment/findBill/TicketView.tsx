import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { hexWithOpacity } from '@/core/colors';
import { TextField, type TextFieldProps } from '@/ui/fields/TextField';
import { fonts, SCREEN_HEIGHT, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText, Label, Title } from '@/ui/typography';

type EntryHeadingProps = {
  title: string;
  description?: ReactNode;
  descriptionStyle?: StyleProp<TextStyle>;
};

type TicketViewProps = TextFieldProps &
  EntryHeadingProps & {
    hasPrefill?: boolean;
    /** The fixed start of the code. */
    prefixLabel?: string;
    handlePrefillFieldPress?: () => void;
  };

/** Asks for a number in large type. */
export function TicketView({
  title,
  description,
  descriptionStyle,
  hasPrefill = false,
  prefixLabel,
  handlePrefillFieldPress,
  ...input
}: TicketViewProps) {
  const { fontColor } = useTheme();
  return (
    <>
      <EntryHeading {...{ title, description, descriptionStyle }} />
      <View style={entryStyles.row}>
        {hasPrefill && (
          <Pressable tabIndex={-1} onPress={handlePrefillFieldPress} style={styles.prefix}>
            <BaseText numberOfLines={1} style={entryStyles.large}>
              {prefixLabel}
            </BaseText>
          </Pressable>
        )}
        <TextField
          accessibilityLabel={title}
          autoCorrect={false}
          placeholderTextColor={hexWithOpacity(fontColor, 0.3)}
          {...input}
          style={[entryStyles.large, hasPrefill ? styles.afterPrefix : entryStyles.centred]}
        />
      </View>
    </>
  );
}

/** What a page asks for, and where the member finds it. */
export const EntryHeading = ({ title, description, descriptionStyle }: EntryHeadingProps) => (
  <View style={styles.heading}>
    <Title center accessibilityRole="header" style={styles.title}>
      {title}
    </Title>
    {description ? (
      <Label center color="secondaryTextColor" style={[styles.description, descriptionStyle]}>
        {description}
      </Label>
    ) : null}
  </View>
);

export const entryStyles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: ResponsiveSize(72),
    marginVertical: spacing.screenPadding,
    marginHorizontal: spacing.screenPadding,
  },
  large: { padding: 0, fontFamily: fonts.bold, fontSize: ResponsiveSize(44) },
  centred: { textAlign: 'center' },
});

const styles = StyleSheet.create({
  heading: { alignItems: 'center', gap: spacing.small, marginTop: SCREEN_HEIGHT > 700 ? 40 : 20 },
  title: { paddingHorizontal: 24, lineHeight: ResponsiveSize(31) },
  description: { maxWidth: '80%', lineHeight: ResponsiveSize(22) },
  prefix: { minWidth: '44%', maxWidth: '60%', alignItems: 'flex-end' },
  afterPrefix: { marginLeft: 0, textAlign: 'left' },
});
