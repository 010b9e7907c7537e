import { useEffect, useState } from 'react';
import { api } from '#/drelmpy-http-api-client/src/api';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

const log = createLogger('scheduler-v2/src/front-desk/contact-care-team-button');

/** Leads to the member's chat with their care team; nothing while they have none. */
export function ContactCareTeamButton({ onPress }: { onPress: () => void }) {
  const [chatId, setChatId] = useState<string>();
  useEffect(() => {
    api.getCareTeamChat().then(
      (chat) => setChatId(chat?.id),
      (error) => log.warn('The chat with the care team was not found', error),
    );
  }, []);
  if (!chatId) return null;
  return (
    <ZelkButton
      title={Container.getInstance(Ids.Content).getString('scheduler.v2.appointment.cta.contactCareTeam')}
      onPress={() => {
        onPress();
        NavService.navigate(Routes.AppChat, { chatId, chatType: 'care_team' }, 'care_team_from_scheduler');
      }}
    />
  );
}
