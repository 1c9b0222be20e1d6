/*
 * Shows moving rows of brands and two sliders. The brands come from the store's helper and are
 * passed to the carousels in different orders and sizes. The first slider is driven from outside
 * through a ref, while the second draws its own slides with renderSlide. Changed brands are
 * copies, so the records that the other sections show stay as they are.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { getAllBrands } from '@/domain/storeHooks';
import { Button } from '@/ui/buttons/Button';
import { BrandCarousel } from '@/ui/tiles/BrandCarousel';
import { Slider, type SliderHandle } from '@/ui/tiles/Slider';
import { Heading } from '@/ui/typography';
import { Section } from '../frame';

/**
 * Square tiles of 99 for the looping carousel; the other carousels leave their dimensions out.
 */
const card = { tileWidth: 99, tileHeight: 99, tileMargin: 8, tileRadius: 8 };

export function Moving() {
  // The second carousel uses toReversed, which returns a new array. An in-place reverse would turn
  // the order for the other users of this array too. In the pair, index 0 is falsy and keeps its
  // brand, and index 1 gets a copy with an empty logo.
  const brands = getAllBrands();
  const slider = useRef<SliderHandle>(null);
  return (
    <>
      <Section title="Carousels" wide>
        <BrandCarousel brands={brands} />
        <BrandCarousel brands={brands.toReversed()} inverted />
        <BrandCarousel brands={brands} loop speed={2000} tileDimensions={card} />
      </Section>
      <Section title="Two brands, one without a logo" wide>
        <BrandCarousel
          minImageCount={2}
          brands={brands
            .slice(0, 2)
            .map((brand, index) => (index ? { ...brand, logo: {} } : brand))}
        />
      </Section>
      <Section title="Slider" wide>
        <Slider
          ref={slider}
          style={styles.slider}
          slides={brands.slice(0, 3).map(({ name, header }, index) => ({
            title: name,
            description: `Slide ${index + 1}: a restaurant that you have not been to for a while.`,
            image: header,
          }))}
        />
        <View style={styles.inset}>
          <Button
            label="Next slide"
            onPress={() => {
              // Going on from the last slide returns to the first. With three slides, two presses
              // reach the end and the third starts over. While the ref is still null, the else
              // branch runs and its optional call does nothing.
              if (slider.current?.canScrollNext()) slider.current.scrollNext();
              else slider.current?.scrollTo(0);
            }}
          />
        </View>
      </Section>
      <Section title="Slides of its own" wide>
        <Slider
          indicatorWidth={13}
          indicatorInactiveColor="#888888"
          style={styles.low}
          slides={[{ word: 'Eat' }, { word: 'Save' }, { word: 'Repeat' }]}
          renderSlide={({ word }) => <Heading>{word}</Heading>}
        />
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  slider: { height: 420, backgroundColor: 'black' },
  low: { height: 120 },
  inset: { paddingHorizontal: 16 },
});
