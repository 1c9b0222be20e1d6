import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ImageSource, ThemedImage } from '@/core/images';
import type { ModalControls } from '@/ui/modals';
import { Modal } from '@/ui/modals/Modal';
import { useModalTitle } from '@/ui/modals/modalTitle';
import { Pager } from '@/ui/pager/Pager';
import type { AnyPages, PagerFooterProps, PagerPageProps } from '@/ui/pager/pagerTypes';

export type ExplainerStep = {
  title: string;
  description: ReactNode;
  secondParagraph?: ReactNode;
  /** Fills the page's picture area. */
  backgroundImage?: ImageSource;
  /** Is shown whole. */
  screenImage?: ImageSource | ThemedImage;
  screenImageTopPadding?: number;
  /** The height of the screenshot's area, as a share of the screen's. */
  screenImageHeightMultiplier?: number;
};

export type StepPageProps = ExplainerStep & Pick<PagerPageProps, 'index' | 'goBack'>;

type Series = { steps: ExplainerStep[]; StepPage: ComponentType<StepPageProps> };

type ExplainerFrameProps = Series &
  Pick<ModalControls, 'modalRef' | 'onClose'> & {
    /** For screen readers. */
    name: string;
    color: string;
    footer: (pager: PagerFooterProps) => ReactNode;
    /** The member has gone through all steps. */
    onEnd: () => void;
    /** The phone's own "back" on the first page. */
    onLeave: () => void;
    onPageChange?: (index: number) => void;
    onOverlayPress?: () => void;
    /** Lies above every page. */
    children: ReactNode;
  };

/** A modal that walks through illustrated steps, by its buttons alone. */
export function ExplainerFrame(props: ExplainerFrameProps) {
  const { steps, StepPage, modalRef, onClose, onOverlayPress, color } = props;
  useModalTitle(props.name);
  const pageKeys = steps.map((_, index) => `Step${index + 1}`);
  const config = Object.fromEntries(pageKeys.map((key) => [key, { component: Step }]));

  return (
    <Modal {...{ modalRef, onClose, onOverlayPress }} style={{ backgroundColor: color }}>
      <View style={styles.fill}>
        <Pager<AnyPages, Series>
          config={config}
          pageProps={{ steps, StepPage }}
          footer={props.footer}
          onEndReached={props.onEnd}
          closePager={props.onLeave}
          onPageChange={(key) => props.onPageChange?.(pageKeys.indexOf(key))}
          disableGestures
          disableAnimations
        />
        {props.children}
      </View>
    </Modal>
  );
}

function Step({ steps, StepPage, index, goBack }: Series & PagerPageProps) {
  const step = steps[index];
  return step && <StepPage {...step} index={index} goBack={goBack} />;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
