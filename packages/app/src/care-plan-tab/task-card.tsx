import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { InfoItemType } from '#/services/src/enumerations/info-item-type';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import type { TaskRecord } from '#/wire/src/care-plan';
import { EmptyCareIcons, EmptyStateCard } from './empty-state-card';
import { OrderItem, SectionCard, TextAction } from './section-card';
import { useLongList } from './use-long-list';

export function TaskCard({ tasks }: { tasks: TaskRecord[] }) {
  const content = Container.getInstance(Ids.Content);
  return (
    <SectionCard title={content.getString('care.plan.tasks.title')}>
      {useLongList(tasks).map((task) => (
        <OrderItem key={task.id} title={task.subject}>
          {!!task.description && (
            <TextAction title={content.getString('care.plan.tasks.button')} onPress={() => explain(task)} />
          )}
        </OrderItem>
      ))}
      {!tasks.length && <EmptyStateCard icon={EmptyCareIcons.TASKS} />}
    </SectionCard>
  );
}

function explain({ id, subject, description, createdDate }: TaskRecord): void {
  void Container.getInstance(Ids.Analytics).trackTaskDetailsTapped(id, {
    taskDescription: description,
    taskCreatedDate: createdDate,
    subject,
  });
  NavService.navigate(Routes.CarePlanItemInfoScreen, { type: InfoItemType.TASK, title: subject, description });
}
