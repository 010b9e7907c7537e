import { queryOf } from '#/common-components/src/footer-overlay/query-of';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { OverlayButton } from '#/wire/src/chat';

const log = createLogger('chat/src/utils/open-case-scheduler');

/** The calendar of a case, as the doctor service's button names it. */
export function openCaseScheduler({ data }: OverlayButton, memberId: string | undefined, onClose: () => void): void {
  const query = queryOf(data?.uri);
  if (!query) {
    log.error('A scheduler button has no address');
    return;
  }
  NavService.navigate(Routes.ScheduleAppointmentV2, {
    memberId,
    sfCaseId: query.get('sfCaseId') ?? undefined,
    caseId: query.get('caseId') ?? undefined,
    medicalChatIntentId: query.get('medicalChatIntentId') ?? undefined,
    patientState: query.get('patientState') ?? 'CA',
    visitReasons: [...query.getAll('visitReasons'), 'acute'],
    onDone: onClose,
    onCancel: onClose,
  });
}
