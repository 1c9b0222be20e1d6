import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { now } from '@/core/clock';
import { useTracking } from '@/core/events/tracking';
import { countLabel } from '@/domain/labels';
import { AmberAlertIcon } from '@/ordering/order/AmberAlertIcon';
import {
  MenuHeaderButton,
  MenuHeaderButtons,
  MenuHeaderContent,
} from '@/ordering/order/header/menuHeaderRows';
import type { OrderPageProps } from '@/ordering/order/orderPages';
import { OrderSheetStickyFooter } from '@/ordering/order/orderPortals';
import { sheetFocus } from '@/ordering/order/sheetFocus';
import { ask } from '@/ui/alert/ask';
import { KeyboardAvoidButton } from '@/ui/buttons/KeyboardAvoidButton';
import { DatePicker } from '@/ui/dates/DatePicker';
import { FormTextField } from '@/ui/fields/FormTextField';
import { ClockIcon, PinIcon } from '@/ui/icons';
import { spacing, useTheme } from '@/ui/theme';
import { Heading } from '@/ui/typography';
import { PickupButton } from './PickupButton';
import { pickupChoice } from './pickupChoice';
import { ClosedNotice, OutsideHoursNotice } from './pickupNotices';

/** As soon as possible, or at a time of the member's choice. Only "Continue" changes the order. */
export function OrderPickupConfig(page: OrderPageProps<'PickupConfig'>) {
  const { order, isActive, onSubmit = page.goToNext } = page;
  const { borderColor } = useTheme();
  const { log } = useTracking();
  const [onArrival] = useState(order.requestedPickupDate);
  const [selected, setSelected] = useState(onArrival);
  const [isPicking, setPicking] = useState(false);

  const { maxDaysOut, schedules } = order.provider?.onlineOrderConfig ?? {};
  const takeoutHours = schedules?.find(({ behavior }) => behavior === 'TAKE_OUT');
  const choice = pickupChoice({ ...order, maxDaysOut }, selected, now());
  const { earliest, latest, chosen, requested, isPossible } = choice;
  const place = { project_location_id: order.location?.id };

  function schedule() {
    setSelected(undefined);
    log('click_schedule_order', place);
    setPicking(true);
  }

  function pick(time: Date) {
    log('set_order_time', place);
    setSelected(time);
    setPicking(false);
  }

  async function confirmChange() {
    const isUnchanged = requested?.getTime() === onArrival?.getTime();
    const pruned = isUnchanged ? [] : order.getPrunedItems(chosen ?? earliest);
    if (pruned.length > 0) {
      const answer = await askToRemove(pruned.length);
      if (answer === 'pick again') setPicking(true);
      if (answer !== 'remove') return;
      order.removeItems(pruned.map(({ id }) => id));
    }
    order.setRequestedPickupDate(requested);
    onSubmit();
  }

  return (
    <BottomSheetScrollView
      focusHook={sheetFocus(isActive)}
      bounces={false}
      contentContainerStyle={styles.page}
    >
      <MenuHeaderButtons style={[styles.header, { borderBottomColor: borderColor }]}>
        <MenuHeaderButton icon={PinIcon}>
          <MenuHeaderContent heading={order.location?.name} detail={order.location?.address} />
        </MenuHeaderButton>
        <MenuHeaderButton icon={ClockIcon} style={styles.when}>
          <Heading style={styles.question}>When do you want your order?</Heading>
        </MenuHeaderButton>
        <View accessibilityRole="radiogroup" style={styles.choices}>
          <PickupButton
            testID="OrderPickupConfig.ASAP"
            label="ASAP"
            active={!chosen}
            onPress={() => setSelected(undefined)}
          />
          <PickupButton
            testID="OrderPickupConfig.Schedule"
            label="Schedule"
            info="Pick a date & time"
            active={chosen !== undefined}
            onPress={schedule}
          />
        </View>
      </MenuHeaderButtons>

      {chosen && (
        <View testID="OrderPickupConfig.PickupTime" style={styles.time}>
          <FormTextField
            label="Pick-Up Time"
            placeholder="Date"
            value={chosen.toFormat("EEEE, MMM d 'at' hh:mm a ZZZZ")}
            editable={false}
            dimWhenDisabled={false}
            invalid={!isPicking && !isPossible}
            onTouchStart={() => setPicking(true)}
          />
        </View>
      )}
      <DatePicker
        isVisible={isPicking}
        mode="datetime"
        locale="en-US"
        timeZoneName={order.timeZone}
        date={chosen?.toJSDate()}
        minimumDate={earliest.toJSDate()}
        maximumDate={latest.toJSDate()}
        onConfirm={pick}
        onCancel={() => setPicking(false)}
      />
      {!isPossible && !chosen && <ClosedNotice schedule={takeoutHours} />}
      {!isPossible && chosen && <OutsideHoursNotice schedule={takeoutHours} />}

      <OrderSheetStickyFooter visible={isActive}>
        <KeyboardAvoidButton label="Continue" visible={isPossible} onPress={confirmChange} />
      </OrderSheetStickyFooter>
    </BottomSheetScrollView>
  );
}

const askToRemove = (lines: number) =>
  ask<'pick again' | 'remove'>({
    title: 'Restart your order?',
    body: `${countLabel(lines, 'menu item')} ${lines > 1 ? 'are' : 'is'} not available at this new pickup time. Are you sure you want to change your pick-up time?`,
    icon: <AmberAlertIcon width={100} />,
    actions: [
      { text: 'Cancel', answer: 'pick again' },
      { text: 'Remove Items', style: 'normal', answer: 'remove' },
    ],
  });

const styles = StyleSheet.create({
  page: { paddingBottom: 120 },
  header: { paddingTop: 28, paddingBottom: 0, borderBottomWidth: 4 },
  when: { marginTop: 28 },
  question: { flex: 1, marginLeft: 12 },
  choices: { flexDirection: 'row', gap: 8, padding: spacing.screenPadding },
  time: { marginTop: 12, paddingHorizontal: spacing.screenPadding },
});
