import { useEffect, useRef } from 'react';
import type { ScrollView, View } from 'react-native';
import type { TabRoutes } from '@/shell/routes';
import type { Offer } from '@/store/records/wallet';

/** Brings the section into view that the route asks for, and again when offers have moved it. */
export function useScrollToSection(params: TabRoutes['Rewards'], availableOffers: Offer[]) {
  const list = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const rewards = useRef<View>(null);
  const challenges = useRef<View>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the offers stand between the sections.
  useEffect(() => {
    if (!params?.scrollTo) return;
    const section = params.scrollTo === 'challenges' ? challenges : rewards;
    const frame = requestAnimationFrame(() => {
      if (!content.current) return;
      section.current?.measureLayout(content.current, (_, top) =>
        list.current?.scrollTo({ y: Math.max(0, top - 100), animated: true }),
      );
    });
    return () => cancelAnimationFrame(frame);
  }, [params, availableOffers]);

  return { list, content, rewards, challenges };
}
