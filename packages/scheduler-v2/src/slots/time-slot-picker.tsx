import Info from 'lucide-react-native/icons/info';
import { observer } from 'mobx-react-lite';
import type { ReactElement, ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { dayjs } from '#/utils/src/dates/dayjs';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { useWaitTime } from '#/utils/src/visits/use-wait-time';
import type { Schedule } from '#/wire/src/visits';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { VectorIcon } from '#/zelkui/src/vector-icons/vector-icon';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { ZelkChip } from '#/zelkui/src/zelk-chip/zelk-chip';
import { hasAssignedProvider } from '../appointments/appointment-rules';
import { Avatar } from '../care-team/avatar';
import { CareTeamModal } from '../care-team/care-team-modal';
import { ProviderLanguages } from '../care-team/provider-languages';
import type { ScheduleAppointmentModelV2 } from '../scheduler/schedule-appointment-model';
import { isOnDemand, languagesOf, practitionerOf, type ScheduleGroup, type SlotSelection } from './slot-calendar';
import { SlotPill } from './slot-pill';

interface TimeSlotPickerProps {
  model: ScheduleAppointmentModelV2;
  /** Scrolls with the list. */
  header: ReactElement;
}

/** The chosen day's clinicians, each with their free time, and the queue where it is open. */
export const TimeSlotPicker = observer(function TimeSlotPicker({ model, header }: TimeSlotPickerProps) {
  const theme = useTheme();
  const select = (selection: SlotSelection) => {
    void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.JOIN_THE_QUEUE, {
      isScheduled: !isOnDemand(selection.slot),
      sfCaseId: model.facts.sfCaseId,
    });
    model.times.selectSlot(selection);
  };
  return (
    <FlatList
      testID="scheduler.slots"
      data={model.times.selectedDaySlots}
      keyExtractor={({ schedule }) => schedule?.id ?? QUEUE}
      ListHeaderComponent={header}
      initialNumToRender={3}
      style={[styles.window, { borderColor: colorFromTheme(theme, Color.Gray80) }]}
      contentContainerStyle={styles.list}
      renderItem={({ item: { schedule, slots } }) =>
        schedule ? <Clinician {...{ model, schedule, slots, select }} /> : <Queue {...{ model, slots, select }} />
      }
    />
  );
});

const QUEUE = 'queue';

interface ClinicianProps extends Required<ScheduleGroup> {
  model: ScheduleAppointmentModelV2;
  select: (selection: SlotSelection) => void;
}

const Clinician = observer(function Clinician({ model, schedule, slots, select }: ClinicianProps) {
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  const hasInformation = useLaunchdarklyBoolean('enable-scheduler-clinician-information-button', false);
  const practitioner = practitionerOf(schedule);
  const name = practitioner?.name?.[0]?.text;
  const isAssigned = hasAssignedProvider(schedule);
  const { selectedSlot } = model.times;
  const chosen = selectedSlot?.schedule?.id === schedule.id ? selectedSlot.index : undefined;
  return (
    <Row>
      <Touchable
        disabled={!hasInformation}
        accessible={hasInformation}
        accessibilityRole={hasInformation ? 'button' : undefined}
        style={styles.header}
        onPress={() => showCareTeam(schedule)}
      >
        <Avatar name={name} photo={practitioner?.photo?.[0]?.url} />
        <View style={styles.texts}>
          <Text typo={Typography.BodyMobileBold} numberOfLines={1}>
            {name}
          </Text>
          {isAssigned && (
            <ZelkChip
              label={content.getString('scheduler.v2.slot.picker.assigned_provider', 'Your Provider').toUpperCase()}
            />
          )}
          {model.displayProviderLanguages && <ProviderLanguages codes={languagesOf(schedule)} />}
        </View>
        {hasInformation && <VectorIcon drawing={Info} stroke={colorFromTheme(theme, Color.ButtonBlueText)} />}
      </Touchable>
      {slots.length > 0 ? (
        <FlatList
          horizontal
          data={slots}
          extraData={chosen}
          keyExtractor={({ id }) => id}
          initialNumToRender={4}
          style={styles.slotRow}
          contentContainerStyle={styles.slots}
          renderItem={({ item: slot, index }) => {
            const label = dayjs(slot.start).format('hh:mm A');
            return (
              <SlotPill
                label={label}
                accessibilityLabel={`${label}, ${name}`}
                isSelected={index === chosen}
                onPress={() => select({ slot, index, schedule })}
              />
            );
          }}
        />
      ) : (
        isAssigned && <NextAvailability {...{ model, schedule }} />
      )}
    </Row>
  );
});

/** The member's own clinician has no time on this day. */
function NextAvailability({ model, schedule }: Pick<ClinicianProps, 'model' | 'schedule'>) {
  const content = Container.getInstance(Ids.Content);
  if (!useLaunchdarklyBoolean('enable-scheduler-assigned-provider-next-availability', false)) {
    return (
      <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
        {content.getString('scheduler.v2.slot.picker.no_times')}
      </Text>
    );
  }
  const next = model.times.findNextAvailableDay(schedule.id);
  // Without any more time the answer is the first day, which is no date to name.
  const hasTime = model.times.scheduledItems[next?.index ?? 0]?.items.some(
    (group) => group.schedule?.id === schedule.id && group.slots.length > 0,
  );
  return (
    <View style={styles.next}>
      {next && hasTime && (
        <Text typo={Typography.InfoInfo}>
          {content.getString('scheduler.v2.slot.picker.next_availability.text', 'Next available appointment on', {
            date: dayjs(next.date).format('ddd, MMM DD'),
          })}
        </Text>
      )}
      <ZelkButton
        variant={ButtonVariant.Outlined}
        title={content.getString('scheduler.v2.slot.picker.next_availability.cta', 'View next availability')}
        onPress={() => next && model.handleDayItemSelect(next)}
      />
    </View>
  );
}

/** Whoever is free next. */
const Queue = observer(function Queue({ model, slots: [slot], select }: Omit<ClinicianProps, 'schedule'>) {
  const content = Container.getInstance(Ids.Content);
  const { getAvailableSectionText } = useWaitTime();
  const press = () => slot && select({ slot });
  const title = content.getString('scheduler.v2.slot.picker.on-demand.slot.title', 'On-demand provider');
  const label = content.getString('scheduler.v2.slot.picker.on-demand.slot.label', 'Select');
  return (
    <Row>
      <Touchable accessible={false} style={styles.header} onPress={press}>
        <Avatar photo={content.getAppPicImageUrlEx('scheduler.v2.slot.picker.on-demand.slot.image')?.url} />
        <View style={styles.texts}>
          <Text typo={Typography.BodyMobileBold}>{title}</Text>
          <Text typo={Typography.InfoInfoBold} color={Color.PrimaryBlue}>
            {getAvailableSectionText()}
          </Text>
          <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
            {content.getString(
              'scheduler.v2.slot.picker.on-demand.slot.subtitle',
              'This option adds you to the queue.',
            )}
          </Text>
        </View>
      </Touchable>
      <View style={styles.queueSlot}>
        <SlotPill
          label={label}
          accessibilityLabel={`${label}, ${title}`}
          isSelected={isOnDemand(model.times.selectedSlot?.slot)}
          onPress={press}
        />
      </View>
    </Row>
  );
});

function Row({ children }: { children: ReactNode }) {
  const borderColor = colorFromTheme(useTheme(), Color.Gray80);
  return <View style={[styles.row, { borderColor }]}>{children}</View>;
}

function showCareTeam({ contained = [] }: Schedule): void {
  const [first, ...others] = contained.map(({ id = '', name, photo }) => ({
    id,
    name: name?.[0]?.text,
    imageUrl: photo?.[0]?.url,
  }));
  if (!first) return;
  NavService.navigate(Routes.BottomSheet, {
    title: Container.getInstance(Ids.Content).getString('common.care_team', 'Care Team'),
    handleClose: () => {},
    children: <CareTeamModal data={[first, ...others]} />,
  });
}

const styles = StyleSheet.create({
  // The list goes on below this line.
  window: { borderBottomWidth: 1 },
  list: { paddingBottom: Spacing.underHeader },
  row: {
    gap: Spacing.betweenCards,
    paddingHorizontal: Spacing.margin,
    paddingVertical: Spacing.inCard,
    borderBottomWidth: 1,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards },
  texts: { flex: 1, alignItems: 'flex-start', gap: Spacing.tight },
  slotRow: { marginHorizontal: -Spacing.margin },
  slots: { gap: Spacing.inGroup, paddingHorizontal: Spacing.margin, paddingVertical: Spacing.tight },
  queueSlot: { flexDirection: 'row', paddingVertical: Spacing.tight },
  next: { gap: Spacing.inGroup },
});
