import { useEffect } from 'react';
import { now } from '@/core/clock';
import { permanentMMKVInstance } from '@/core/keyValueStores';
import { DEEP_LINK_TIME } from '@/shell/deepLinks';
import { useModal } from '@/ui/modals/useModal';
import { usePromptWhenQuiet } from './usePromptWhenQuiet';
import {
  EXPOSURE_KEY,
  useWelcomeBackVariant,
  VARIANT_SLUG,
  type WelcomeBackVariant,
} from './welcomeBackExperiment';

const HISTORY_KEY = 'welcome-back-modal-history';
/** An earlier release noted here that it had shown its sheet. */
const SHOWN_KEY = 'welcome-back-modal-shown';

export type WelcomeBackViewRecord = {
  view_count: number;
  first_seen_at: number;
  last_seen_at: number;
  last_dismissal_type: string | null;
  cta_engaged: boolean;
};

type Slug = (typeof VARIANT_SLUG)[WelcomeBackVariant];
type ViewHistory = Partial<Record<Slug, WelcomeBackViewRecord>>;

/** Which variants this device has shown, whoever was signed in. */
export function getHistory(): ViewHistory {
  try {
    const history = JSON.parse(permanentMMKVInstance.getString(HISTORY_KEY) ?? '');
    return typeof history === 'object' && !Array.isArray(history) ? (history ?? {}) : {};
  } catch {
    return {};
  }
}

const writeHistory = (history: ViewHistory) =>
  permanentMMKVInstance.set(HISTORY_KEY, JSON.stringify(history));

export function recordView(variant: WelcomeBackVariant): void {
  const history = getHistory();
  const slug = VARIANT_SLUG[variant];
  const record = history[slug];
  writeHistory({
    ...history,
    [slug]: {
      view_count: (record?.view_count ?? 0) + 1,
      first_seen_at: record?.first_seen_at ?? now(),
      last_seen_at: now(),
      last_dismissal_type: record?.last_dismissal_type ?? null,
      cta_engaged: record?.cta_engaged ?? false,
    } satisfies WelcomeBackViewRecord,
  });
}

/** A device that has shown the sheet of an earlier release shows none of these. */
export function takeOverFormerRelease(): void {
  if (permanentMMKVInstance.getBoolean(SHOWN_KEY) === undefined) return;
  if (!permanentMMKVInstance.getString(HISTORY_KEY)) {
    for (const variant of Object.keys(VARIANT_SLUG)) recordView(variant as WelcomeBackVariant);
    permanentMMKVInstance.set(EXPOSURE_KEY, true);
  }
  permanentMMKVInstance.delete(SHOWN_KEY);
}

/** Welcomes a member back after their first visit, once on a device. */
export function WelcomeBackListener() {
  // Before the experiment looks at what this writes.
  useEffect(takeOverFormerRelease, []);
  const choice = useWelcomeBackVariant();
  const { forceOpenModal } = useModal();

  usePromptWhenQuiet(2000, () => {
    if (!choice || Object.keys(getHistory()).length > 0) return undefined;
    const { variant, props, analytics } = choice;
    return () => {
      // A member who came by a link, even during the wait, is after something else.
      if (DEEP_LINK_TIME) return;
      recordView(variant);
      forceOpenModal('WelcomeBack', { variant, ...props, ...analytics });
    };
  }, [choice]);
  return null;
}
