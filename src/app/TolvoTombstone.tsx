import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { openOutsideLink } from '@/core/links';
import { Button } from '@/ui/buttons/Button';
import { builtInEnterprises } from '@/ui/enterprises/builtInEnterprises';
import { type EnterpriseRecord, transformEnterprise } from '@/ui/enterprises/enterpriseRecord';
import { Image } from '@/ui/Image';
import { SadFace } from '@/ui/icons/pictures';
import { StatusBar } from '@/ui/StatusBar';
import { fonts } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { BaseText } from '@/ui/typography';

/** The retired edition's farewell, the same in every theme. */
export const TolvoTombstone = () => (
  <ScrollView bounces={false} style={styles.screen} contentContainerStyle={styles.content}>
    <StatusBar barStyle="dark-content" />
    <SadFace />
    <BaseText style={styles.title}>{'It’s been real and\nit’s been fun.'}</BaseText>
    <BaseText style={styles.text}>
      tolvo is no longer active, but you can access everything you love about tolvo on our main app,
      Savora.
    </BaseText>
    <Button
      rounded
      label="Download Savora"
      icon={
        <Image
          source={require('@/assets/images/savora.png')}
          contentFit="contain"
          style={styles.logo}
        />
      }
      onPress={openStore}
      style={styles.button}
    />
    <View style={styles.footer}>
      <BaseText style={styles.footerTitle}>But don’t worry</BaseText>
      <BaseText style={styles.footerText}>
        Your password remains the same — just log in to the Savora app with the same email!
      </BaseText>
    </View>
  </ScrollView>
);

const mainEdition = transformEnterprise(builtInEnterprises.enterprises[0] as EnterpriseRecord);

const openStore = () => openOutsideLink(mainEdition.appStoreUrl);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  content: { paddingTop: '40%', marginHorizontal: 40, paddingBottom: 40, alignItems: 'center' },
  title: {
    marginTop: 60,
    color: 'black',
    fontFamily: fonts.extrabold,
    fontSize: ResponsiveSize(36),
    lineHeight: ResponsiveSize(42),
    textAlign: 'center',
  },
  text: {
    marginTop: 10,
    color: 'black',
    fontFamily: fonts.bold,
    fontSize: ResponsiveSize(17),
    lineHeight: ResponsiveSize(23),
    textAlign: 'center',
  },
  button: { width: '100%', height: 56, marginTop: 40, backgroundColor: 'black' },
  logo: { width: 30, height: 24 },
  footer: {
    width: '100%',
    marginTop: 30,
    paddingVertical: 18,
    paddingHorizontal: 16,
    borderRadius: 13,
    backgroundColor: '#f8f8f8',
  },
  footerTitle: {
    color: 'black',
    fontFamily: fonts.bold,
    fontSize: ResponsiveSize(14),
    lineHeight: ResponsiveSize(19),
  },
  footerText: { color: 'black', fontSize: ResponsiveSize(12), lineHeight: ResponsiveSize(17) },
});
