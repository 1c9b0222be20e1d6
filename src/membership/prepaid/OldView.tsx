import { ScrollView, StyleSheet, View } from 'react-native';
import header from '@/assets/images/referrals/header-plain.png';
import { colors } from '@/core/colors';
import { StickyBackButton } from '@/ui/buttons/BackButton';
import { Button } from '@/ui/buttons/Button';
import { FirstLoad } from '@/ui/feedback/FirstLoad';
import { Image } from '@/ui/Image';
import { AppLogo } from '@/ui/icons/AppLogo';
import { darkTheme, SCREEN_HEIGHT, SCREEN_WIDTH, useTheme } from '@/ui/theme';
import { DarkScreen } from '../DarkScreen';
import { BrandStrips } from '../sales/BrandStrips';
import { MarketingTagGrid } from '../sales/MarketingTagGrid';
import { PassBreakdown, Slogan } from '../sales/PassBreakdown';
import { ReturnButton, SalesFooter } from '../sales/SalesFooter';
import { MiniMap, PageGradient, PageTitle, SheetOverMap } from './pageParts';
import { TopUpButtons } from './TopUpButtons';
import type { CashViewProps } from './viewProps';

/** A dark sales page. The purchase itself is made in a modal. */
export function CashMarketingScreenOld(props: CashViewProps) {
  const { goBack, brandLists, creditOptions, loadOptions, openTopUpModal, ...map } = props;
  const { insets } = useTheme();
  const clear = { paddingTop: insets.top + 56, paddingBottom: insets.bottom + 100 };
  return (
    <View style={styles.screen}>
      <DarkScreen>
        <ScrollView contentContainerStyle={[styles.page, clear]}>
          <View style={styles.header}>
            <Image source={header} contentFit="contain" style={StyleSheet.absoluteFill} />
            <PageGradient />
          </View>
          <AppLogo width={0.4 * SCREEN_WIDTH} height={0.1 * SCREEN_HEIGHT} />
          <Slogan>THE SMARTEST WAY TO DINE OUT</Slogan>
          <PageTitle>{'Load your wallet\n Get a bonus'}</PageTitle>
          {creditOptions.length === 0 ? (
            <FirstLoad load={loadOptions} />
          ) : (
            <TopUpButtons creditOptions={creditOptions} onOptionPress={openTopUpModal} />
          )}
          <BrandStrips lists={brandLists} />
          <Slogan>DINE LIKE A VIP</Slogan>
          <PageTitle mb={20}>Get rewarded for supporting your favorite restaurants</PageTitle>
          <MarketingTagGrid />
          <MiniMap {...map} label="Open map" />
          <SheetOverMap>
            <PassBreakdown bonusAmount={creditOptions.at(-1)?.bonusAmount} />
          </SheetOverMap>
        </ScrollView>
        <StickyBackButton onPress={goBack} />
      </DarkScreen>
      <SalesFooter style={styles.footer}>
        <ReturnButton onPress={goBack} />
        <Button label="Purchase" onPress={() => openTopUpModal()} style={styles.purchase} />
      </SalesFooter>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: darkTheme.backgroundColor },
  page: { alignItems: 'center', overflow: 'hidden' },
  header: {
    position: 'absolute',
    top: 0,
    width: SCREEN_WIDTH + 20,
    aspectRatio: 0.74,
    borderTopLeftRadius: 50,
    borderTopRightRadius: 50,
    overflow: 'hidden',
  },
  footer: { borderColor: colors.midnightDark },
  purchase: { flex: 1 },
});
