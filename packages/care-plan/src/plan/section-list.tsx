import { observer } from 'mobx-react-lite';
import { type ReactElement, useMemo } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import type { IconName } from '#/theme/src/icons/shared-icons';
import { Spacing } from '#/theme/src/spacing';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { PlanSection } from './build-care-plan';
import type { CarePlanHomeModelDefaultImplementation } from './care-plan-model';
import { DoctorNotesContent, PerformerGroup, PharmacyGroup } from './item-cards';
import { DashedBox, PlanLink } from './plan-card';
import { TaskItemActive, TaskItemAnimated } from './task-row';

interface CarePlanFlatListProps {
  sections: PlanSection[];
  /** Lets tasks be completed, and leads to the archives. */
  model?: CarePlanHomeModelDefaultImplementation;
  /** Sections of the same kind are told apart by their titles alone. */
  centerSectionText?: boolean;
  header?: ReactElement;
}

/**
 * Every heading, item and link is a row of its own, so that a long plan opens as fast as a short one. The elements are kept:
 * React passes over the rows whose plan hasn't changed.
 */
export function CarePlanFlatList({ sections, model, centerSectionText = false, header }: CarePlanFlatListProps) {
  const rows = useMemo(
    () =>
      sections.flatMap((section, index) =>
        carePlanDataRenderer(section, `${section.type}-${index}`, { model, centerSectionText }),
      ),
    [sections, model, centerSectionText],
  );
  return (
    <FlatList
      data={rows}
      renderItem={({ item }) => item.element}
      keyExtractor={({ key }) => key}
      ListHeaderComponent={header}
      contentContainerStyle={styles.list}
      initialNumToRender={10}
    />
  );
}

interface Row {
  key: string;
  element: ReactElement;
}

type Setting = Pick<CarePlanFlatListProps, 'model' | 'centerSectionText'>;

function carePlanDataRenderer(section: PlanSection, key: string, { model, centerSectionText }: Setting): Row[] {
  const { type, title, references, archived } = section;
  if (!type || (references.length === 0 && archived.length === 0 && (model || type !== 'tasks'))) return [];
  return [
    { key, element: <CarePlanItemSection title={title} icon={centerSectionText ? undefined : icons[type]} /> },
    ...itemsOf(section, model).map((element, index) => ({ key: `${key}-${element.key ?? index}`, element })),
    ...(type === 'tasks'
      ? [{ key: `${key}-none`, element: <EmptyTaskView model={model} count={references.length} /> }]
      : []),
    ...(model ? [{ key: `${key}-archive`, element: <ArchiveLink section={section} model={model} /> }] : []),
  ];
}

const icons = {
  doctorNotes: 'doctorNotes',
  prescriptions: 'medicationPills',
  labs: 'labFlask',
  tasks: 'checkCircle',
} as const;

function itemsOf(section: PlanSection, model: CarePlanHomeModelDefaultImplementation | undefined): ReactElement[] {
  switch (section.type) {
    case 'doctorNotes':
      return section.references.map((note) => <DoctorNotesContent key={note.id} note={note} />);
    case 'prescriptions':
      return section.references.map((one) => <PharmacyGroup key={one.id} prescription={one} model={model} />);
    case 'labs':
      return section.references.map((group) => <PerformerGroup key={group.id} group={group} />);
    case 'tasks':
      return section.references.map((task) =>
        model ? (
          <TaskItemAnimated key={task.id} task={task} model={model} />
        ) : (
          <TaskItemActive key={task.id} task={task} />
        ),
      );
    default:
      return [];
  }
}

function CarePlanItemSection({ title, icon }: { title: string; icon: IconName | undefined }) {
  return (
    <View accessible accessibilityRole="header" style={[styles.title, !icon && styles.centered]}>
      {icon && <Icon name={icon} />}
      <Text typo={Typography.WebH5}>{title}</Text>
    </View>
  );
}

/** Observes the tasks that are left. */
const EmptyTaskView = observer(function EmptyTaskView({
  model,
  count,
}: {
  model: CarePlanHomeModelDefaultImplementation | undefined;
  count: number;
}) {
  if (model ? model.hasOpenTask : count > 0) return null;
  return (
    <DashedBox>
      <Text typo={Typography.WebInfo}>{Container.getInstance(Ids.Content).getString('carePlan.task.no_tasks')}</Text>
    </DashedBox>
  );
});

const ArchiveLink = observer(function ArchiveLink({
  section,
  model,
}: {
  section: PlanSection;
  model: CarePlanHomeModelDefaultImplementation;
}) {
  const link = archiveOf(section, model);
  const text = link && Container.getInstance(Ids.Content).getString(link.text);
  if (!text) return null;
  return <PlanLink testID="expand_text_button" text={text} onPress={() => link.open(text)} />;
});

/** Nothing while the section's archive is empty. */
function archiveOf(
  section: PlanSection,
  model: CarePlanHomeModelDefaultImplementation,
): { text: TextKey; open: (ctaText: string) => void } | undefined {
  const { title, type } = section;
  if (type === 'tasks') {
    const archives = model.localArchiveList(section.archived);
    if (archives.length === 0) return undefined;
    const open = (ctaText: string) => {
      const analytics = Container.getInstance(Ids.Analytics);
      void analytics.trackButtonPress(ButtonPressTargets.CARE_PLAN_ARCHIVED_TASKS, { ctaText });
      NavService.navigate(Routes.ArchivedTasks, { archives, title });
    };
    return { text: 'carePlan.view_archived_tasks', open };
  }
  if (section.archived.length === 0) return undefined;
  switch (type) {
    case 'doctorNotes':
      return {
        text: 'carePlan.view_archived_notes',
        open: () => NavService.navigate(Routes.ArchivedDoctorNotes, { archives: section.archived }),
      };
    case 'prescriptions':
      return {
        text: 'carePlan.view_archived_medications',
        open: () => NavService.navigate(Routes.ArchivedPrescription, { archives: section.archived, title }),
      };
    case 'labs':
      return {
        text: 'carePlan.view_archived_labs',
        open: () => NavService.navigate(Routes.ArchivedLabs, { archives: section.archived, title }),
      };
    default:
      return undefined;
  }
}

const styles = StyleSheet.create({
  list: { paddingVertical: Spacing.underHeader },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.inGroup,
    marginHorizontal: Spacing.margin,
    marginBottom: Spacing.betweenCards,
    marginTop: Spacing.inGroup,
  },
  centered: { justifyContent: 'center' },
});
