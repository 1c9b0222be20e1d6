import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getCloudinaryURL } from '@/core/images';
import { useDeepLink } from '@/shell/deepLinks';
import {
  KeyboardAvoidButton,
  MAX_KEYBOARD_AVOID_BUTTON_HEIGHT,
} from '@/ui/buttons/KeyboardAvoidButton';
import { useBranding } from '@/ui/enterprises/appConfig';
import { Image } from '@/ui/Image';
import type { ModalProps } from '@/ui/modals';
import { ModalSheet, noHandle } from '@/ui/modals/ModalSheet';
import { useModalTitle } from '@/ui/modals/modalTitle';
import { fonts, SCREEN_HEIGHT, spacing, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText } from '@/ui/typography';
import { CloseButton } from './CloseButton';

declare module '@/ui/modals' {
  interface ModalParams {
    InformationalPromo: {
      header: string;
      /** Stands above the header. */
      subheader: string;
      content: string;
      /** A path of the CDN; empty when the promotion has no picture. */
      imageUrl: string;
      /** Whether the button follows `sheetDeeplink`. */
      haveDeeplink?: boolean;
      sheetDeeplink?: string;
      sheetCTA?: string;
    };
  }
}

/** Above it the member sees where they come from. */
const TALLEST = SCREEN_HEIGHT - 40;

/** Explains a promotion, and leads to where it can be had. */
export function InformationalPromoModal({
  header,
  subheader,
  content,
  imageUrl,
  haveDeeplink,
  sheetDeeplink,
  sheetCTA,
  ...modal
}: ModalProps<'InformationalPromo'>) {
  const { type, backgroundColor, borderBlue, yellow } = useTheme();
  const { handleDeepLink } = useDeepLink();
  const [contentHeight, setContentHeight] = useState(0);
  useModalTitle(header);

  async function goOn() {
    // A link that leads nowhere leaves the member where they were.
    if (haveDeeplink && sheetDeeplink) await handleDeepLink(sheetDeeplink).catch(() => {});
    modal.closeModal();
  }

  return (
    <ModalSheet {...modal} handleComponent={noHandle}>
      <View
        style={[
          styles.sheet,
          { backgroundColor, minHeight: Math.min(350 + contentHeight, TALLEST) },
        ]}
      >
        <Picture path={imageUrl} />
        <BottomSheetScrollView style={styles.scroll} contentContainerStyle={styles.texts}>
          <BaseText style={[styles.subheader, { color: type === 'light' ? borderBlue : yellow }]}>
            {subheader}
          </BaseText>
          <BaseText accessibilityRole="header" style={styles.header}>
            {header}
          </BaseText>
          <BaseText
            onLayout={({ nativeEvent }) => setContentHeight(nativeEvent.layout.height)}
            style={styles.content}
          >
            {content}
          </BaseText>
        </BottomSheetScrollView>
        <KeyboardAvoidButton visible label={sheetCTA || 'Done'} onPress={goOn} />
        <CloseButton accessibilityLabel="Close" onPress={() => modal.closeModal()} />
      </View>
    </ModalSheet>
  );
}

/** A promotion without a picture shows the app's own name there. */
function Picture({ path }: { path: string }) {
  const { tileAccent } = useTheme();
  const { logo } = useBranding();
  return (
    <View style={[styles.picture, { backgroundColor: tileAccent }]}>
      {path ? (
        <Image source={getCloudinaryURL(path)} contentFit="cover" style={StyleSheet.absoluteFill} />
      ) : (
        <Image source={logo} contentFit="contain" style={styles.logo} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    maxHeight: TALLEST,
    paddingBottom: MAX_KEYBOARD_AVOID_BUTTON_HEIGHT + 20,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    overflow: 'hidden',
  },
  picture: { height: 161, alignItems: 'center', justifyContent: 'center' },
  logo: { width: 150, height: 60 },
  scroll: { flexShrink: 1 },
  texts: { padding: spacing.screenPadding, gap: 8 },
  subheader: {
    fontFamily: fonts.bold,
    fontSize: ResponsiveSize(18),
    lineHeight: ResponsiveSize(22),
  },
  header: { fontFamily: fonts.bold, fontSize: ResponsiveSize(24), lineHeight: 28 },
  content: { fontSize: ResponsiveSize(15), lineHeight: 20 },
});
