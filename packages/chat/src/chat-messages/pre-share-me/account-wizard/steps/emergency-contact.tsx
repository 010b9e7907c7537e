import { NavigationRouteContext } from '@react-navigation/core';
import { useContext, useState } from 'react';
import { StyleSheet } from 'react-native';
import { alertTryAgain } from '#/common-components/src/alerts/alert-try-again';
import { isRouteOpen } from '#/navigation/src/leave-own-route';
import { NavService } from '#/navigation/src/nav-service';
import { StepScreen } from '#/preshare-account-wizard/src/kit/step-screen';
import { useStepAction } from '#/preshare-account-wizard/src/kit/use-step-action';
import type { WizardStep } from '#/preshare-account-wizard/src/router';
import { Container } from '#/services/src/container';
import { PaymentTrack } from '#/services/src/enumerations/payment-track';
import { Ids } from '#/services/src/ids';
import { PlexaPhotoIDWizardRoutes as ROUTES, Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { ContactFields } from '#/visit-registration/src/emergency-contact/contact-fields';
import {
  type EmergencyContactRecord,
  isReachable,
  saveContact,
} from '#/visit-registration/src/emergency-contact/contact-record';
import { useContact } from '#/visit-registration/src/emergency-contact/use-contact';
import { AccountCompletionContainer } from '#/visit-registration/src/kit/account-completion-container';
import { Waiting } from '#/visit-registration/src/kit/waiting';
import { Icon } from '#/zelkui/src/icon/icon';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

const log = createLogger('chat/src/chat-messages/pre-share-me/account-wizard/steps/emergency-contact');

interface EmergencyContactProps {
  /** Whose insurance is asked for afterwards. */
  patientId: string | undefined;
  onBack: () => void;
  /** Ends the wizard. */
  onDone: () => void;
}

/** Whom to call when something happens to the account holder. The insurance is asked for next. */
export function EmergencyContact(props: EmergencyContactProps) {
  const known = useContact(undefined);
  return (
    <StepScreen onCancel={props.onBack}>{known ? <ContactForm known={known} {...props} /> : <Waiting />}</StepScreen>
  );
}

function ContactForm({ known, patientId, onDone }: EmergencyContactProps & { known: EmergencyContactRecord }) {
  const content = Container.getInstance(Ids.Content);
  const [contact, setContact] = useState(known);
  const [isBusy, submit] = useStepAction();

  const key = useContext(NavigationRouteContext)?.key;
  const isStill = () => key !== undefined && isRouteOpen(key);
  const leave = () => {
    onDone();
    askForInsurance(patientId);
  };

  return (
    <AccountCompletionContainer
      title={content.getString('plexa.emergency_contact.title', 'Add an emergency contact')}
      isBusy={isBusy}
      footer={
        <>
          <ZelkButton
            title={content.getString('common.continue')}
            disabled={isBusy || !isReachable(contact)}
            onPress={() =>
              submit(async () => {
                await save(contact, isStill);
                if (isStill()) leave();
              })
            }
          />
          <ZelkButton
            variant={ButtonVariant.BlueTextButton}
            title={content.getString('postzelkmd.satisfaction_answer.skip_this')}
            disabled={isBusy}
            onPress={leave}
          />
        </>
      }
    >
      <ContactFields
        contact={contact}
        texts={{
          name: content.getString('plexa.emergency_contact.name'),
          relationship: content.getString('plexa.emergency_contact.relationship'),
          select: content.getString('plexa.emergency_contact.select', 'Select...'),
        }}
        onChange={setContact}
      />
      <Icon name="LegitScriptApprovedImage" style={styles.seal} />
    </AccountCompletionContainer>
  );
}

export const emergencyContact: WizardStep = {
  route: ROUTES.PLEXA_EMERGENCY_CONTACT,
  screen: ({ router }) => (
    <EmergencyContact
      patientId={router.store.patientId}
      onBack={router.navigateToPreviousScreen}
      onDone={() => router.finish()}
    />
  ),
  // A wizard that got both an ID and a selfie ends with the latter.
  isNeeded: ({ hasPhotoId, photoId, isVerified, selfie, hasContact }) =>
    !(hasPhotoId && hasContact) && !(selfie && (hasPhotoId || photoId || isVerified)),
};

/** Who declines another try goes on without a contact. */
async function save(contact: EmergencyContactRecord, isStill: () => boolean): Promise<void> {
  try {
    await saveContact(undefined, contact);
  } catch (error) {
    log.error('The emergency contact was not saved', error);
    if (!isStill()) return;
    const content = Container.getInstance(Ids.Content);
    const title = content.getString('plexa.account_wizard.account_result_error.title', '');
    const body = content.getString('plexa.account_wizard.account_result_error.body', '');
    if (await alertTryAgain(title, body)) await save(contact, isStill);
  }
}

function askForInsurance(memberId: string | undefined): void {
  const visit = { chatId: '', cart: '', chatType: '', visitSubType: '' };
  NavService.navigate(Routes.Payment, {
    paymentTrack: PaymentTrack.dataCollection,
    memberId,
    metadata: { ...visit, flowName: 'data_collection', checkTypes: [] },
  });
}

const styles = StyleSheet.create({ seal: { alignSelf: 'center' } });
