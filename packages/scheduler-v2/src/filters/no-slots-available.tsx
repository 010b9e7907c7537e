import CalendarX from 'lucide-react-native/icons/calendar-x';
import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ld } from '#/utils/src/feature-flags/ld';
import { EmptyState } from '#/zelkui/src/empty-state/empty-state';
import { Illustration } from '#/zelkui/src/vector-icons/illustration';
import { DEFAULT_SCHEDULER_SLOTS_FETCH_PERIOD_HOURS } from '../appointments/constants';
import type { SchedulerFilters } from '../slots/free-times';
import { FiltersButton } from './filters-button';

interface NoSlotsAvailableProps {
  filters: SchedulerFilters;
  /** Without it, there are no filters to widen. */
  onFiltersPress?: () => void;
}

export function NoSlotsAvailable({ filters, onFiltersPress }: NoSlotsAvailableProps) {
  const content = Container.getInstance(Ids.Content);
  const hours = ld.readFlag('scheduler-slots-fetch-period-hours', DEFAULT_SCHEDULER_SLOTS_FETCH_PERIOD_HOURS);
  return (
    <View style={styles.page}>
      <EmptyState
        illustration={<Illustration icon={CalendarX} />}
        title={content.getString('scheduler.v2.no.slots.title.days', 'No availability for the next {{days}} days', {
          days: hours / 24,
        })}
        message={content.getString(
          'scheduler.v2.no.slots.subtitle',
          "We're constantly adding new times and dates so check back soon.",
        )}
      />
      {onFiltersPress && <FiltersButton filters={filters} onPress={onFiltersPress} />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
