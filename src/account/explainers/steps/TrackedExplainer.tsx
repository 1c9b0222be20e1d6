import type { ComponentType, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { CrossIcon } from '@/ui/icons';
import type { ModalControls } from '@/ui/modals';
import type { PagerFooterProps } from '@/ui/pager/pagerTypes';
import { useTheme } from '@/ui/theme';
import { useModalFlowTracking } from '@/ui/tracking';
import { ExplainerFooter } from './ExplainerFooter';
import { ExplainerFrame, type ExplainerStep, type StepPageProps } from './ExplainerFrame';
import { RoundButton } from './RoundButton';
import { useButtonShade } from './StoryPage';

export type ExplainerParams = { entryPoint?: 'drawer' | 'news_feed' | 'welcome_back_modal' };

type TrackedExplainerProps = ModalControls &
  ExplainerParams & {
    name: string;
    eventName: string;
    steps: ExplainerStep[];
    StepPage: ComponentType<StepPageProps>;
    children?: ReactNode;
  };

/** An explainer that logs how long each page was read, and how it was left. */
export function TrackedExplainer({ children, ...props }: TrackedExplainerProps) {
  const { name, steps, StepPage, modalRef } = props;
  const { backgroundColor } = useTheme();
  const shade = useButtonShade();
  const flow = useModalFlowTracking({ ...props, numPages: steps.length });

  return (
    <ExplainerFrame
      {...{ name, steps, StepPage, modalRef }}
      color={backgroundColor}
      footer={Footer}
      onClose={flow.handleOnClose}
      onEnd={flow.handleFlowComplete}
      onLeave={flow.handleCloseButton}
      onPageChange={flow.onPageChange}
      onOverlayPress={flow.handleTapOutside}
    >
      {children}
      <RoundButton
        label="Close"
        shade={shade}
        onPress={flow.handleCloseButton}
        style={styles.close}
      >
        <CrossIcon width={16} height={16} fill="white" />
      </RoundButton>
    </ExplainerFrame>
  );
}

function Footer(pager: PagerFooterProps) {
  const paddingBottom = useTheme().insets.bottom + 32;
  return <ExplainerFooter {...pager} lastLabel="Got it!" style={{ paddingBottom }} />;
}

const styles = StyleSheet.create({ close: { top: 24, right: 20 } });
