import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { hexWithOpacity } from '@/core/colors';
import { useCashRates } from '@/domain/wallet/creditBack';
import { useFeature } from '@/store/features';
import { Image } from '@/ui/Image';
import { CrossIcon } from '@/ui/icons';
import type { ModalProps } from '@/ui/modals';
import type { PagerFooterProps } from '@/ui/pager/pagerTypes';
import { type Theme, useTheme } from '@/ui/theme';
import { ResponsiveSize } from '@/ui/theme/responsive';
import { Label, Title } from '@/ui/typography';
import { ExplainerFooter } from './ExplainerFooter';
import { ExplainerFrame, type StepPageProps } from './ExplainerFrame';
import { introSteps } from './introSteps';
import { RoundButton } from './RoundButton';

declare module '@/ui/modals' {
  interface ModalParams {
    IntroToSavora: object;
  }
}

export function IntroToSavoraModal({ modalRef, onClose, closeModal }: ModalProps<'IntroToSavora'>) {
  const { tileColor } = useTheme();
  const { planPercent, variableRateSupported } = useCashRates();
  const steps = introSteps({
    percent: planPercent,
    variableRateSupported,
    isNewCheckout: useFeature().newCheckoutFlow.active,
  });
  const close = () => closeModal();

  return (
    <ExplainerFrame
      {...{ modalRef, onClose, steps, StepPage }}
      name="Paying with Savora"
      color={tileColor}
      footer={IntroFooter}
      onEnd={close}
      onLeave={close}
    >
      <RoundButton label="Close" shade={0.2} onPress={close} style={styles.close}>
        <CrossIcon width={16} height={16} fill="white" />
      </RoundButton>
    </ExplainerFrame>
  );
}

const pageColor = ({ type, white, black }: Theme) => (type === 'light' ? white : black);

function StepPage({ title, description, backgroundImage, screenImage }: StepPageProps) {
  const color = pageColor(useTheme());
  return (
    <View style={styles.page}>
      {backgroundImage && (
        <Image source={backgroundImage} contentFit="cover" style={StyleSheet.absoluteFill} />
      )}
      {screenImage && <Image source={screenImage} contentFit="contain" style={styles.screenshot} />}
      <LinearGradient
        colors={[hexWithOpacity(color, 0), color]}
        locations={[0, 0.58]}
        style={styles.words}
      >
        <Title center accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {title}
        </Title>
        <Label center opacity={0.7} style={styles.description}>
          {description}
        </Label>
      </LinearGradient>
    </View>
  );
}

function IntroFooter(pager: PagerFooterProps) {
  const theme = useTheme();
  const style = { backgroundColor: pageColor(theme), paddingBottom: theme.insets.bottom || 20 };
  return <ExplainerFooter {...pager} prefix="Step " lastLabel="Finish" style={style} />;
}

const styles = StyleSheet.create({
  close: { top: 15, right: 15 },
  page: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  screenshot: { position: 'absolute', top: 50, left: '-10%', width: '120%', height: '80%' },
  words: { gap: 10, paddingTop: 190, paddingHorizontal: 12, paddingBottom: 24 },
  title: { fontSize: ResponsiveSize(28), lineHeight: ResponsiveSize(32) },
  description: {
    // Two lines, so that the title stays in its place from step to step.
    minHeight: ResponsiveSize(44),
    paddingHorizontal: 24,
    fontSize: ResponsiveSize(18),
    lineHeight: ResponsiveSize(22),
  },
});
