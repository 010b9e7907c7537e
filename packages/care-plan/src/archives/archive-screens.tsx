/*
 * Shows what was archived from a care plan, on four routes that share one page. Each route
 * component takes its archives from the navigation params, falls back to an empty list when there
 * are none, and wraps them in plan sections for CarePlanArchiveScreen, which draws them with the
 * plan's own list. Labs, prescriptions and tasks make one section under the title the caller
 * passed, while doctor's notes are first split into a section a year. Nothing is fetched here, so
 * a screen shows just what its opener handed over.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { parseDate } from '#/utils/src/dates/parse-date';
import type { CarePlanNote, CarePlanPrescription } from '#/wire/src/care-plan';
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import type { PlanLab, PlanSection, PlanTask } from '../plan/build-care-plan';
import { CarePlanFlatList } from '../plan/section-list';

/** What a section of the plan no longer shows. Nothing can be changed here. */
function CarePlanArchiveScreen({ title, sections }: { title: string; sections: PlanSection[] }) {
  const theme = useTheme();
  return (
    <Screen
      invert
      renderHeader={({ onBackPress }) => <Header invert showBack centerTitle={title} onLeftIconPress={onBackPress} />}
    >
      <View style={[styles.band, { backgroundColor: colorFromTheme(theme, Color.BackgroundLight) }]} />
      <CarePlanFlatList sections={sections} centerSectionText={sections[0]?.type === 'doctorNotes'} />
    </Screen>
  );
}

/**
 * Looks the text up when it is called, so it has to be called while rendering and not while the
 * module loads, when the container may not be filled yet.
 */
const text = (key: TextKey) => Container.getInstance(Ids.Content).getString(key, '');

export const DoctorNotesArchiveScreen = mapNavigationToProps(Routes.ArchivedDoctorNotes, ['archives'])(
  function DoctorNotesArchive({ archives = [] }: { archives?: CarePlanNote[] }) {
    // The clock is read once for the whole list, so that grouping by year and the choice of the
    // current year's title can't disagree around New Year.
    return (
      <CarePlanArchiveScreen title={text('carePlan.archived_notes')} sections={notesByYear(archives, new Date())} />
    );
  },
);

export const LabsArchiveScreen = mapNavigationToProps(Routes.ArchivedLabs, ['archives', 'title'])(function LabsArchive({
  archives: references = [],
  title = '',
}: {
  archives?: PlanLab[];
  title?: string;
}) {
  // The archived labs go in as the section's own references, and its archived list stays empty
  // because these items already are the archive.
  const section: PlanSection = { type: 'labs', title, references, archived: [] };
  return <CarePlanArchiveScreen title={text('carePlan.archived_labs_header')} sections={[section]} />;
});

export const PrescriptionsArchiveScreen = mapNavigationToProps(Routes.ArchivedPrescription, ['archives', 'title'])(
  function PrescriptionsArchive(props: { archives?: CarePlanPrescription[]; title?: string }) {
    const { archives: references = [], title = '' } = props;
    const section: PlanSection = { type: 'prescriptions', title, references, archived: [] };
    return <CarePlanArchiveScreen title={text('carePlan.archived_medications_header')} sections={[section]} />;
  },
);

export const TasksArchiveScreen = mapNavigationToProps(Routes.ArchivedTasks, ['archives', 'title'])(
  function TasksArchive({ archives: references = [], title = '' }: { archives?: PlanTask[]; title?: string }) {
    const section: PlanSection = { type: 'tasks', title, references, archived: [] };
    return <CarePlanArchiveScreen title={text('carePlan.archived_tasks_header')} sections={[section]} />;
  },
);

/** The latest year first. A note without a date counts as written now. */
function notesByYear(notes: CarePlanNote[], now: Date): PlanSection[] {
  // Grouping and filtering both go through this function, so an undated note lands in the same
  // year both times. Opened in 2025, it counts as 2025 and appears under the title of the current
  // notes.
  const yearOf = ({ created }: CarePlanNote) => (parseDate(created) ?? now).getFullYear();
  // The set removes repeated years and the comparison sorts them as numbers, so 2023, 2025, 2023
  // becomes 2025, 2023. Without notes there are no years and no sections, and the page then has no
  // first section to centre the text for.
  const years = [...new Set(notes.map(yearOf))].sort((one, other) => other - one);
  // Filtering keeps the notes of a year in the order in which they came; they are not sorted by
  // date within it.
  return years.map((year) => ({
    type: 'doctorNotes',
    title: year === now.getFullYear() ? text('carePlan.notes') : String(year),
    references: notes.filter((note) => yearOf(note) === year),
    archived: [],
  }));
}

/**
 * The band is taken out of the layout and rendered before the list, so it lies behind the list's
 * top without pushing it down.
 */
const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, start: 0, end: 0, height: 185 },
});
