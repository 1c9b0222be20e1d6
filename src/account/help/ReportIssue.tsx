import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTracking } from '@/core/events/tracking';
import { NavigationRef } from '@/core/navigation';
import { useSettings } from '@/domain/settingsHooks';
import type { HelpRoutes, ScreenProps } from '@/shell/routes';
import { useAlert } from '@/ui/alert/useAlert';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { useBranding } from '@/ui/enterprises/appConfig';
import { CurrencyFormField } from '@/ui/fields/CurrencyField';
import { FormTextField } from '@/ui/fields/FormTextField';
import { closeOnDrag } from '@/ui/fields/keepFocus';
import { CaretDownIcon } from '@/ui/icons/arrows';
import { AboveKeyboard } from '@/ui/layout/AboveKeyboard';
import { ClosingHeader } from '@/ui/layout/ClosingHeader';
import { ScrollingSafeArea, type ScrollView } from '@/ui/layout/safeArea';
import { useModal } from '@/ui/modals/useModal';
import { spacing, useTheme } from '@/ui/theme';
import { useCamera } from './cameraPicker';
import { IssueNotes } from './IssueNotes';
import { IssueReportPhoto } from './IssueReportPhoto';
import { IssueTypeSelector } from './IssueTypeSelector';
import { AskAManager, VynTitle } from './issueNotices';
import { IssueType, isAboutABill } from './issueTypes';
import { OrderSelector } from './OrderSelector';
import { type IssueForm, thanksForRequest, useReportIssue } from './reportIssueApi';

export function ReportIssueScreen({ navigation, route }: ScreenProps<HelpRoutes, 'ReportIssue'>) {
  const { issue, transaction, onBack, postSubmitNavigation = startAppAfresh } = route.params ?? {};
  const form = useReportIssue(issue, { creditTransaction: transaction });
  const { issueType } = form;
  const isNewZealand = useSettings().country === 'NZL';
  const { appName } = useBranding();
  const { alert } = useAlert();
  const { log } = useTracking();
  const { tileColor } = useTheme();
  const { cameraOptions } = useCamera({ onHandle: ({ assets }) => form.setPhoto(assets[0]) });
  const scroller = useRef<ScrollView>(null);

  function changeType(type: string) {
    form.setIssueType(type);
    log('select_issue_type', { issue_type: type });
    if (type !== IssueType.dineIn) form.setLocation(undefined);
    if (type !== IssueType.order) form.setCreditTransaction(undefined);
  }

  function showSubmitted() {
    const isAboutVendor = isNewZealand && issueType === IssueType.refusesSavora;
    const { title, text } = isAboutVendor ? vendorThanks : thanksForRequest(appName);
    log('submit_issue', { issue_type: issueType });
    alert(title, text, { status: 'success', actions: [{ text: 'Close', style: 'normal' }] });
    // A photo takes its time. Who has left meanwhile stays where they are.
    if (navigation.isFocused()) postSubmitNavigation();
  }

  // The form shows its failure by itself.
  const submitIssue = () => form.onSubmit().then(showSubmitted, () => {});

  const isRefund = issueType === IssueType.refund;
  return (
    <AboveKeyboard>
      <ScrollingSafeArea
        ref={scroller}
        keyboardDismissMode={closeOnDrag}
        keyboardShouldPersistTaps="handled"
        containerStyle={{ backgroundColor: tileColor }}
      >
        <View style={styles.form}>
          <ClosingHeader
            title="Report an issue"
            onPress={() => onBack?.() === undefined && navigation.goBack()}
          />
          <IssueTypeSelector value={issueType} onChange={changeType} />
          {issueType && (
            <>
              {isNewZealand ? <VynTitle /> : issueType !== IssueType.order && <AskAManager />}
              {issueType === IssueType.order && (
                <OrderSelector
                  given={transaction}
                  value={form.creditTransaction}
                  onChange={form.setCreditTransaction}
                />
              )}
              {(isNewZealand || isAboutABill(issueType)) && <BillFields form={form} />}
              <IssueNotes
                value={form.notes}
                onChangeValue={form.setNotes}
                autoScrollRef={scroller}
              />
              <IssueReportPhoto
                image={form.photo}
                required={isRefund}
                imageReason={isRefund ? 'receipt' : undefined}
                onPress={cameraOptions}
                onRemove={() => form.setPhoto(undefined)}
              />
            </>
          )}
        </View>
      </ScrollingSafeArea>
      <KeyboardAvoidButton
        label="Submit"
        visible={form.isValidReport}
        disabled={!form.isValidReport}
        loading={form.loading}
        onPress={submitIssue}
      />
    </AboveKeyboard>
  );
}

const startAppAfresh = () => NavigationRef.current?.reset({ routes: [{ name: 'App' }] });

const vendorThanks = {
  title: 'Thank you!',
  text: 'We’ll reach out to the owner and let them know you had an issue while trying to support small businesses! \n\nPlease enjoy access to our hundreds of other venders in the meantime!',
};

function BillFields({ form }: { form: IssueForm }) {
  const { openModal } = useModal();
  return (
    <>
      <FormTextField
        label="Select location"
        value={form.location?.name ?? ''}
        editable={false}
        dimWhenDisabled={false}
        rightIcon={CaretDownIcon}
        onTouchStart={() => openModal('IssueSelectLocation', { setLocation: form.setLocation })}
      />
      <FormTextField
        label="Check Number"
        value={form.checkNumber}
        onChangeValue={form.setCheckNumber}
      />
      <CurrencyFormField
        label="Bill Amount"
        placeholder="$0.00"
        value={form.billAmount}
        onChangeValue={form.setBillAmount}
      />
    </>
  );
}

const styles = StyleSheet.create({
  form: { gap: 14, paddingTop: 12, paddingHorizontal: spacing.screenPadding, paddingBottom: 140 },
});
