import { FlatList, StyleSheet, View } from 'react-native';
import { colors } from '@/core/colors';
import type { Brand, BrandGroup } from '@/domain/entities';
import { getBrandGroup } from '@/domain/storeHooks';
import { Image } from '@/ui/Image';
import { useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Overlay } from '@/ui/tiles/pictureLayers';
import { Bold, InfoText, SubText } from '@/ui/typography';

type OtherBrandsExtensionProps = { brand?: Brand; group?: BrandGroup };

/** Where else in its group a gift for this brand can be spent. */
export function OtherBrandsExtension({ brand, group }: OtherBrandsExtensionProps) {
  const { borderColor } = useTheme();
  const ownGroup = getBrandGroup(brand?.groupId);
  const others = (brand ? ownGroup : group)?.brands.filter(({ id }) => id !== brand?.id);
  return (
    <View style={[styles.strip, { borderColor }]}>
      <InfoText ml={15} mb={12}>
        This gift is redeemable at:
      </InfoText>
      <FlatList
        // A list may hand the strip to another brand, whose row starts at its beginning.
        key={brand?.id}
        horizontal
        nestedScrollEnabled
        showsHorizontalScrollIndicator={false}
        data={others}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <OtherBrand brand={item} />}
        initialNumToRender={4}
        contentContainerStyle={styles.list}
        // Nothing in it takes the focus, and a keyboard has to scroll it too.
        tabIndex={0}
      />
    </View>
  );
}

const OtherBrand = ({ brand: { header, logo, name } }: { brand: Brand }) => (
  <View style={styles.item}>
    <View style={styles.picture}>
      <Image source={header} style={StyleSheet.absoluteFill} />
      <Overlay style={styles.veil}>
        {logo.dark ? (
          <Image source={logo.dark} contentFit="contain" style={styles.logo} />
        ) : (
          <Overlay style={styles.underName}>
            <Bold center color="white" numberOfLines={2} adjustsFontSizeToFit style={styles.name}>
              {name}
            </Bold>
          </Overlay>
        )}
      </Overlay>
    </View>
    <SubText mt={6} numberOfLines={1}>
      {name}
    </SubText>
  </View>
);

const styles = StyleSheet.create({
  strip: { paddingVertical: 12, borderTopWidth: 2 },
  list: { paddingHorizontal: 15, paddingBottom: 2 },
  item: { width: 100, marginHorizontal: 2.5 },
  picture: { height: 80, borderRadius: 8, overflow: 'hidden', backgroundColor: colors.darkGrey },
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  logo: { width: 60, height: 60 },
  underName: { paddingHorizontal: 6, backgroundColor: 'rgba(0, 0, 0, 0.1)' },
  name: { fontSize: ResponsiveSize(15) },
});
