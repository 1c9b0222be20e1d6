import { type RouteProp, useRoute } from '@react-navigation/native';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { afterInteractions } from '@/core/async';
import { useTracking } from '@/core/events/tracking';
import { useLatest } from '@/core/hooks/useLatest';
import type { TabRoutes } from '@/shell/routes';
import { useNavigation } from '@/shell/useNavigation';
import { useAlert } from '@/ui/alert/useAlert';
import { Button } from '@/ui/buttons/Button';
import { type FieldHandle, FormTextField } from '@/ui/fields/FormTextField';
import { focusWhenSettled } from '@/ui/fields/focusWhenSettled';
import { spacing, useTheme } from '@/ui/theme';
import { BlockTitle } from '@/ui/typography';
import { deferredCode } from '../deferredCode';
import { GIFT_CODE_MASK, typedCode } from '../giftCode';
import { useCodeClaim } from './useCodeClaim';

type ClaimBlockProps = {
  /** The code may be an offer's too, which has no fixed shape. */
  canClaimOffer: boolean;
  /** A modal lies over the tab. */
  isCovered: boolean;
};

export function ClaimBlock({ canClaimOffer, isCovered }: ClaimBlockProps) {
  const { params } = useRoute<RouteProp<TabRoutes, 'Gifting'>>();
  const { tileColor, borderColor } = useTheme();
  const { log } = useTracking();
  const field = useRef<FieldHandle>(null);
  const claim = useCodeClaim(canClaimOffer, params?.giftCode);
  useArrivingCode(params, claim);
  useRefusedCodeAlert(params?.invalidGiftCode === true, isCovered, field);

  function press() {
    setTimeout(() => log('click_claim'), 100);
    if (claim.code === '') field.current?.focus();
    else claim.onRedeem(claim.code);
  }

  const placeholder = canClaimOffer ? 'Gift or offer code' : 'Gift code';
  return (
    <View>
      <BlockTitle accessibilityRole="header">
        {`Claim a gift${canClaimOffer ? ' or offer' : ''} code `}
      </BlockTitle>
      <View style={[styles.box, { backgroundColor: tileColor, borderColor }]}>
        <FormTextField
          ref={field}
          placeholder={placeholder}
          accessibilityLabel={placeholder}
          autoCapitalize="characters"
          autoCorrect={false}
          mask={canClaimOffer ? undefined : GIFT_CODE_MASK}
          value={claim.code}
          onChangeValue={(text) => claim.setCode(typedCode(text))}
          onEndEditing={() => log('enter_claim_code')}
          onSubmitEditing={() => claim.code && press()}
          containerStyle={styles.field}
        />
        <Button
          label="Claim"
          color="green"
          loading={claim.loading}
          onPress={press}
          style={styles.button}
        />
      </View>
    </View>
  );
}

const SHORTEST_CODE = 6;

/** A code from a link or the sign-in stands in the field until it has been claimed. */
function useArrivingCode(params: TabRoutes['Gifting'], claim: ReturnType<typeof useCodeClaim>) {
  const navigation = useNavigation();
  const latest = useLatest(claim);
  useEffect(() => {
    const code = params?.giftCode;
    if (!code) return;
    latest.current.setCode(code);
    if (code.length < SHORTEST_CODE || params.invalidGiftCode) return deferredCode.settle(code);

    let isOutdated = false;
    afterInteractions(async () => {
      if (isOutdated) return;
      await latest.current.onRedeem(code);
      if (!isOutdated) navigation.setParams({ giftCode: undefined });
    });
    return () => {
      isOutdated = true;
    };
  }, [params, navigation, latest]);
}

/** Tells that the code given at the sign-in was refused. */
function useRefusedCodeAlert(
  isRefused: boolean,
  isCovered: boolean,
  field: RefObject<FieldHandle | null>,
) {
  const { alert } = useAlert();
  const [wantsFocus, setWantsFocus] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: it is told once.
  useEffect(() => {
    if (!isRefused) return;
    const body = 'The gift code you entered could not be redeemed, please try again.';
    afterInteractions(() =>
      alert('Invalid Gift Code', body, {
        status: 'error',
        actions: [
          { text: 'Continue', onPress: ({ closeModal }) => closeModal(() => setWantsFocus(true)) },
        ],
      }),
    );
  }, [isRefused]);

  // A field beneath a modal can't take the focus.
  useEffect(() => {
    if (!wantsFocus || isCovered) return;
    return focusWhenSettled(() => {
      field.current?.focus();
      setWantsFocus(false);
    });
  }, [wantsFocus, isCovered, field]);
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: 8,
    marginTop: spacing.medium,
    padding: 8,
    borderWidth: 1,
    borderRadius: 18,
  },
  field: { flex: 1 },
  button: { minWidth: 80, paddingHorizontal: 12 },
});
