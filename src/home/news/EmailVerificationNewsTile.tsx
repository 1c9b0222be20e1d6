/*
 * Asks the member to verify an email address, in a NewsTile whose title and logo depend on the
 * edition in Target.current. If an available offer requires verification, the description names it
 * as the reason to act. The layout is left to NewsTile, which takes its form from the surrounding
 * stack.
 */
import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/core/money';
import { getAvailableOffers } from '@/domain/storeHooks';
import { EmailIllustration } from '@/illustrations/Email';
import { Target } from '@/store/target';
import { EmailVerificationIcon } from '@/ui/icons/things';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { NewsTile } from './NewsTile';

export function EmailVerificationNewsTile() {
  // The first such offer is named, even if several require it. Without one the description falls
  // back to the plain request.
  const offer = getAvailableOffers().find((one) => one.requiresEmailVerification);
  return (
    <NewsTile
      title={Target.current === 'tolvo' ? 'VERIFY YOUR EMAIL' : 'SECURE YOUR ACCOUNT'}
      description={
        offer
          ? `To claim your ${formatCurrency(offer.amount, false)}\n${offer.name}`
          : 'Please verify your email address'
      }
      descriptionStyle={styles.description}
      secondarySubtext="Didn't get it? Tap to resend."
      renderTexturedBackground={false}
      logo={editionLogo()}
    />
  );
}

/**
 * For undefined NewsTile draws an Image without a source in the logo's box, so the texts keep
 * their place.
 */
function editionLogo() {
  if (Target.current === 'savora') return <EmailVerificationIcon />;
  if (Target.current !== 'tolvo') return undefined;
  return (
    <View style={styles.envelope}>
      <EmailIllustration width={170} height={170} />
    </View>
  );
}

const styles = StyleSheet.create({
  description: { fontSize: ResponsiveSize(24), lineHeight: ResponsiveSize(29) },
  // Cut off at the tile's edge, and clear of the text.
  envelope: { position: 'absolute', left: -95 },
});
