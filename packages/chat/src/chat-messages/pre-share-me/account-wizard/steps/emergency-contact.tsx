import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type EmergencyContactRecord,
  NOBODY,
  readContact,
  saveContact,
} from '#/chat/src/account-completion/emergency-contact/contact-record';
import { useRelationships } from '#/chat/src/account-completion/emergency-contact/relationships';
import { AccountCompletionContainer } from '#/chat/src/account-completion/kit/account-completion-container';
import { Waiting } from '#/chat/src/account-completion/kit/waiting';
import { alertTryAgain } from '#/common-components/src/alerts/alert-try-again';
import { PhoneInputWrapper } from '#/common-components/src/phone-input/phone-input-wrapper';
import { NavService } from '#/navigation/src/nav-service';
import { StepScreen } from '#/preshare-account-wizard/src/kit/step-screen';
import { useStepAction } from '#/preshare-account-wizard/src/kit/use-step-action';
import type { WizardStep } from '#/preshare-account-wizard/src/router';
import { Container } from '#/services/src/container';
import { PaymentTrack } from '#/services/src/enumerations/payment-track';
import { Ids } from '#/services/src/ids';
import { PlexaPhotoIDWizardRoutes as ROUTES, Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { createLogger } from '#/utils/src/logging/create-logger';
import { DecoratedTextInput } from '#/zelkui/src/decorated-text-input/decorated-text-input';
import { DropdownV2 } from '#/zelkui/src/dropdown-v2/dropdown-v2';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { Icon } from '#/zelkui/src/icon/icon';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

const log = createLogger('chat/src/chat-messages/pre-share-me/account-wizard/steps/emergency-contact');

interface EmergencyContactProps {
  onBack: () => void;
  /** Ends the wizard. */
  onDone: () => void;
}

/** Whom to call when something happens to the account holder. The insurance is asked for next. */
export function EmergencyContact({ onBack, onDone }: EmergencyContactProps) {
  const content = Container.getInstance(Ids.Content);
  const [contact, setContact] = useState<EmergencyContactRecord>();
  const [isBusy, submit] = useStepAction();
  const relationships = useRelationships();

  useEffect(() => {
    let isShown = true;
    void readContact(undefined)
      .catch((error) => {
        log.error('The emergency contact was not read', error);
        return NOBODY;
      })
      .then((found) => isShown && setContact(found.emergencyName ? found : NOBODY));
    return () => {
      isShown = false;
    };
  }, []);

  const leave = () => {
    onDone();
    askForInsurance();
  };
  const change = (changes: Partial<EmergencyContactRecord>) =>
    setContact((former = NOBODY) => ({ ...former, ...changes }));

  if (!contact) {
    return (
      <StepScreen onCancel={onBack}>
        <Waiting />
      </StepScreen>
    );
  }
  const relationshipLabel = content.getString('plexa.emergency_contact.relationship');
  return (
    <StepScreen onCancel={onBack}>
      <AccountCompletionContainer
        title={content.getString('plexa.emergency_contact.title', 'Add an emergency contact')}
        isBusy={isBusy}
        footer={
          <>
            <ZelkButton
              title={content.getString('common.continue')}
              disabled={isBusy || !Object.values(contact).every((entry) => entry.trim())}
              onPress={() =>
                submit(async () => {
                  await save(contact);
                  leave();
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
        <View style={styles.form}>
          <FormField
            label={content.getString('plexa.emergency_contact.name')}
            value={contact.emergencyName}
            autoCapitalize="words"
            onChangeText={(emergencyName) => change({ emergencyName })}
          />
          <FormField label={relationshipLabel} hideIcon>
            <DropdownV2
              accessibilityLabel={relationshipLabel}
              placeholder={content.getString('plexa.emergency_contact.select', 'Select...')}
              data={relationships}
              labelField="display"
              valueField="value"
              value={relationships.find(({ value }) => value === contact.emergencyRelationship)}
              onChange={({ value }) => change({ emergencyRelationship: value })}
            />
          </FormField>
          <FormField label={content.getString('profile.phone')} hideIcon>
            <PhoneInputWrapper
              enableFormatting
              // Shown without the country's code, and sent with it.
              initValue={contact.emergencyPhone}
              flagStyle={styles.flag}
              TextComponent={DecoratedTextInput}
              textProps={{ accessibilityLabel: content.getString('profile.phone') }}
              onValueChange={(emergencyPhone) => change({ emergencyPhone })}
            />
          </FormField>
        </View>
        <Icon name="LegitScriptApprovedImage" style={styles.seal} />
      </AccountCompletionContainer>
    </StepScreen>
  );
}

export const emergencyContact: WizardStep = {
  route: ROUTES.PLEXA_EMERGENCY_CONTACT,
  screen: ({ router }) => <EmergencyContact onBack={router.navigateToPreviousScreen} onDone={() => router.finish()} />,
  // A wizard that got both an ID and a selfie ends with the latter.
  isNeeded: ({ hasPhotoId, photoId, isVerified, selfie }) => !hasPhotoId && !(selfie && (photoId || isVerified)),
};

/** Who declines another try goes on without a contact. */
async function save(contact: EmergencyContactRecord): Promise<void> {
  try {
    await saveContact(undefined, contact);
  } catch (error) {
    log.error('The emergency contact was not saved', error);
    const content = Container.getInstance(Ids.Content);
    const title = content.getString('plexa.account_wizard.account_result_error.title') ?? '';
    const body = content.getString('plexa.account_wizard.account_result_error.body') ?? '';
    if (await alertTryAgain(title, body)) await save(contact);
  }
}

function askForInsurance(): void {
  const visit = { chatId: '', cart: '', chatType: '', visitSubType: '' };
  NavService.navigate(Routes.Payment, {
    paymentTrack: PaymentTrack.dataCollection,
    metadata: { ...visit, flowName: 'data_collection', checkTypes: [] },
  });
}

const styles = StyleSheet.create({
  form: { gap: Spacing.betweenFields },
  flag: { width: 25, height: 25, borderRadius: 12.5 },
  seal: { alignSelf: 'center' },
});
