/*
 * Reads the member's stored emergency contact, lets the member edit a local copy of it, and moves
 * the registration on. Continuing writes the copy first and then completes the stage. Skipping
 * completes the same stage with another event and writes nothing. Both buttons go through one
 * submission, whose busy state disables them and the screen.
 */
import { useState } from 'react';
import { ContactCareTeamFooterText } from '#/common-components/src/footer-texts/contact-care-team-footer-text';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PRE_VISIT_PREP_ROUTES as ROUTES } from '#/services/src/routes';
import { getEditionRules } from '#/utils/src/editions/edition-rules';
import { ld } from '#/utils/src/feature-flags/ld';
import { PRE_VISIT_PREP_EVENTS as EVENTS, useFlowManager } from '#/utils/src/flow-manager/flow-manager-context';
import { getTextAbout } from '#/utils/src/members/get-peds-key-if-needed';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { AccountCompletionContainer } from '../kit/account-completion-container';
import { useSubmission } from '../kit/use-submission';
import { Waiting } from '../kit/waiting';
import { ContactFields } from './contact-fields';
import { type EmergencyContactRecord, isReachable, saveContact } from './contact-record';
import { useContact } from './use-contact';

interface ContactScreenProps {
  isBhChat?: boolean;
}

/** Whom to call when something happens to the member. */
function ContactScreen(props: ContactScreenProps) {
  // The form is mounted only once a record is there, since it takes its starting values from the
  // first render. An unread contact shows the waiting screen.
  const known = useContact(useFlowManager().getMemberId());
  return known ? <ContactForm known={known} {...props} /> : <Waiting />;
}

function ContactForm({ known, isBhChat }: ContactScreenProps & { known: EmergencyContactRecord }) {
  const content = Container.getInstance(Ids.Content);
  const flow = useFlowManager();
  const memberId = flow.getMemberId();
  // Edits stay in this copy until Continue is pressed. A later change of `known` would not reach
  // it, because useState looks at its argument only on the first render.
  const [contact, setContact] = useState(known);
  const [isBusy, submit] = useSubmission();
  // The flag's hook stands first so that it runs on every render. With the operands swapped,
  // `isBhChat` would short-circuit it and change the order of hooks. When `isBhChat` is set there
  // is no skip button, whatever the flag says.
  const canSkip =
    ld.useLaunchdarklyBoolean('enable-skip-emergency-contact', !getEditionRules().needsEmergencyContact) && !isBhChat;

  // Ends the step for both buttons; the event name tells a completed step from a bypassed one. The
  // stage is completed before the flow is asked for the next.
  const complete = async (event_name: string) => {
    await flow.completeStage('emergency-contact', { event_name });
    await flow.nextStage();
  };
  const save = async () => {
    // Written before the stage is completed, so a rejected save leaves the step open and the
    // member on this screen.
    await saveContact(memberId, contact);
    await complete(EVENTS.PRE_VISIT_PREP_STEP_COMPLETED);
  };

  return (
    <AccountCompletionContainer
      title={getTextAbout(memberId, 'visit.intake.completion.emergency_contact.title', 'Add an emergency contact')}
      isBusy={isBusy}
      footer={
        <>
          <ZelkButton
            title={content.getString('common.continue')}
            disabled={!isReachable(contact) || isBusy}
            onPress={() => submit(save)}
          />
          {canSkip && (
            <ZelkButton
              variant={ButtonVariant.BlueTextButton}
              title={content.getString('postzelkmd.satisfaction_answer.skip_this')}
              disabled={isBusy}
              onPress={() => submit(() => complete(EVENTS.PRE_VISIT_PREP_STEP_BYPASSED))}
            />
          )}
          <ContactCareTeamFooterText />
        </>
      }
    >
      <ContactFields
        contact={contact}
        texts={{
          name: content.getString('visit.intake.completion.emergency_contact.name'),
          relationship: content.getString('visit.intake.completion.emergency_contact.relationship'),
          select: content.getString('visit.intake.completion.emergency_contact.select', 'Select...'),
        }}
        onChange={setContact}
      />
    </AccountCompletionContainer>
  );
}

export const EmergencyContact = mapNavigationToProps(ROUTES.EMERGENCY_CONTACT, ['isBhChat'])(ContactScreen);
