import { StyleSheet, View } from 'react-native';
import { afterInteractions } from '@/core/async';
import { NavigationRef } from '@/core/navigation';
import { useUser } from '@/domain/member/useUser';
import type { ExploreRouteParams } from '@/shell/routes';
import { SheetPicture } from '@/shell/SheetPicture';
import { Button } from '@/ui/buttons/Button';
import type { ModalProps } from '@/ui/modals';
import { ModalSheet, noHandle } from '@/ui/modals/ModalSheet';
import { useModalTitle } from '@/ui/modals/modalTitle';
import { useModal } from '@/ui/modals/useModal';
import { fonts, SCREEN_HEIGHT, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText } from '@/ui/typography';
import { getVariantContent } from './welcomeBackContent';
import type { FirstVisit, WelcomeBackAnalytics, WelcomeBackVariant } from './welcomeBackExperiment';
import { useWelcomeBackTracking } from './welcomeBackTracking';

declare module '@/ui/modals' {
  interface ModalParams {
    WelcomeBack: { variant?: WelcomeBackVariant } & FirstVisit & Partial<WelcomeBackAnalytics>;
  }
}

/** Welcomes a member back after their first visit, and leads to the next one. */
export function WelcomeBackModal({ variant = 'creditBack', ...props }: ModalProps<'WelcomeBack'>) {
  const { type, backgroundColor, fontColor, borderBlue, yellow, gold, ...theme } = useTheme();
  const isLight = type === 'light';
  const textColor = isLight ? 'black' : 'white';
  const { openModal } = useModal();
  const content = getVariantContent(variant, props, useUser()?.firstName);
  const tracking = useWelcomeBackTracking({ ...props, variant });
  useModalTitle(content.subheading);

  const press = (button: 'primary' | 'secondary') => {
    tracking.press(button, content);
    props.closeModal();
    afterInteractions(() => {
      const origin = { entryPoint: 'welcome_back_modal' } as const;
      const destination = content[`${button}CtaDestination`];
      if (destination === 'about_savora') openModal('AboutSavora', origin);
      else if (destination === 'how_to_pay') openModal('HowToPay', origin);
      else if (variant === 'highlyRated' && button === 'primary') explore(highlyRated);
      else explore();
    });
  };

  const close = () => {
    tracking.dismissBy('tap_outside');
    props.closeModal();
  };

  return (
    <ModalSheet
      {...props}
      closeModal={close}
      onClose={() => {
        tracking.close();
        props.onClose();
      }}
      handleComponent={noHandle}
    >
      <View style={[styles.sheet, { backgroundColor, paddingBottom: theme.insets.bottom + 16 }]}>
        <SheetPicture
          source={variant === 'tripleWin' ? dinnerPicture : welcomePicture}
          onClose={() => {
            tracking.dismissBy('close_button');
            close();
          }}
        />
        <View style={styles.texts}>
          <BaseText
            accessibilityRole="header"
            style={[styles.subheading, { color: isLight ? borderBlue : yellow }]}
          >
            {content.subheading}
          </BaseText>
          <BaseText style={[styles.heading, { color: isLight ? 'black' : fontColor }]}>
            {content.heading}
          </BaseText>
          <BaseText style={[styles.body, { color: textColor }]}>
            {content.body}
            {content.emphasis && (
              <BaseText style={[styles.body, styles.emphasis, { color: gold }]}>
                {content.emphasis}
              </BaseText>
            )}
          </BaseText>
        </View>
        <View style={styles.buttons}>
          <Button
            label={content.primaryLabel}
            accessibilityLabel={content.primaryLabel}
            onPress={() => press('primary')}
          />
          <Button
            label={content.secondaryLabel}
            accessibilityLabel={content.secondaryLabel}
            color={isLight ? 'white' : 'midnightLighter'}
            onPress={() => press('secondary')}
            style={isLight && { borderWidth: 1, borderColor: theme.lightGrey }}
          />
        </View>
      </View>
    </ModalSheet>
  );
}

const dinnerPicture = require('@/assets/images/curly-hair-girl-at-dinner.png');
const welcomePicture = require('@/assets/images/welcome-back.png');

const explore = (params?: ExploreRouteParams) => NavigationRef.current?.navigate('Explore', params);

const highlyRated: ExploreRouteParams = {
  searchConfig: { rating: 4.5 },
  resetMapCenter: false,
  welcomeBackVariant: 'highlyRated',
};

const styles = StyleSheet.create({
  sheet: {
    minHeight: Math.min(680, SCREEN_HEIGHT - 40),
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    overflow: 'hidden',
  },
  texts: { flex: 1, paddingVertical: 24, paddingHorizontal: spacing.screenPadding, gap: 14 },
  subheading: {
    fontFamily: fonts.bold,
    fontSize: ResponsiveSize(18),
    lineHeight: ResponsiveSize(22),
  },
  heading: {
    fontFamily: fonts.extrabold,
    fontSize: ResponsiveSize(30),
    lineHeight: ResponsiveSize(36),
  },
  body: { fontSize: ResponsiveSize(16), lineHeight: ResponsiveSize(22) },
  emphasis: { fontFamily: fonts.bold },
  buttons: { gap: 12, paddingHorizontal: spacing.screenPadding },
});
