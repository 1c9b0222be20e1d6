import { DateTime } from 'luxon';
import { StyleSheet } from 'react-native';
import { sessionGuard } from '@/core/session';
import { dateOf } from '@/core/wire';
import { advertisedLocationsCount } from '@/domain/labels';
import { BrandedPassShield } from '@/illustrations/BrandedPassShield';
import { resetToExplore } from '@/shell/resetToExplore';
import type { AlertContext } from '@/ui/alert/alertConfig';
import { useConfetti } from '@/ui/feedback/confetti';
import { useModal } from '@/ui/modals/useModal';
import { SCREEN_WIDTH } from '@/ui/theme';
import type { PlanOutcomes } from './usePlanPage';

const USUAL_RATE = 20;

/** Tells the member of the plan that they have bought, and closes the modal. */
export function usePlanOutcomes(closeModal: () => void): PlanOutcomes {
  const { forceOpenModal } = useModal();
  const { showConfetti } = useConfetti();
  const closeAfter = (delay: number) =>
    setTimeout(() => requestAnimationFrame(() => closeModal()), delay);

  function startExploring(alert: AlertContext) {
    resetToExplore();
    closeModal();
    alert.closeModal();
  }

  const welcome = (rate: number) =>
    forceOpenModal('Alert', {
      title: 'Welcome to Savora Pass',
      body: `Pay with Savora for ${rate}% back on food & beverage card purchases at ${advertisedLocationsCount()}+ restaurants, bars & cafes.`,
      icon: <BrandedPassShield width={0.4 * SCREEN_WIDTH} style={styles.shield} />,
      actions: [{ text: 'Start exploring', style: 'normal', onPress: startExploring }],
    });

  return {
    onJoined({ level }, told) {
      const isCurrent = sessionGuard();
      closeAfter(2000);
      setTimeout(() => {
        const news = isCurrent() && welcome(level.creditBackPercentLabel || USUAL_RATE);
        if (news) told(news);
      }, 1000);
      showConfetti();
    },

    onChanged({ level, message }, told) {
      closeAfter(200);
      const renewal = dateOf(level.billingSchedule.nextDate);
      // The page shows the new plan, and nothing else is said.
      if (!renewal) return told();
      const day = DateTime.fromJSDate(renewal).toFormat('LLL d, yyyy');
      const news = forceOpenModal('Alert', {
        title: 'Membership Updated',
        body: message || `Your new renewal date is ${day}`,
        status: 'success',
      });
      told(news);
    },
  };
}

const styles = StyleSheet.create({ shield: { marginBottom: 10 } });
