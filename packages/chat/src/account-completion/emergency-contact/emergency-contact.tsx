import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContactCareTeamFooterText } from '#/common-components/src/footer-texts/contact-care-team-footer-text';
import { PhoneInputWrapper } from '#/common-components/src/phone-input/phone-input-wrapper';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PRE_VISIT_PREP_ROUTES as ROUTES } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { ld } from '#/utils/src/feature-flags/ld';
import { PRE_VISIT_PREP_EVENTS as EVENTS, useFlowManager } from '#/utils/src/flow-manager/flow-manager-context';
import { createLogger } from '#/utils/src/logging/create-logger';
import { getPedsKeyIfNeeded } from '#/utils/src/members/get-peds-key-if-needed';
import { memberProvider } from '#/utils/src/members/member-provider';
import { DecoratedTextInput } from '#/zelkui/src/decorated-text-input/decorated-text-input';
import { DropdownV2 } from '#/zelkui/src/dropdown-v2/dropdown-v2';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { AccountCompletionContainer } from '../kit/account-completion-container';
import { useSubmission } from '../kit/use-submission';
import { Waiting } from '../kit/waiting';
import { type EmergencyContactRecord, NOBODY, readContact, saveContact } from './contact-record';
import { useRelationships } from './relationships';

const log = createLogger('chat/src/account-completion/emergency-contact/emergency-contact');

const text = (key: string, fallback?: string) => Container.getInstance(Ids.Content).getString(key, fallback);

/** Whom to call when something happens to the member. */
function ContactScreen({ isBhChat }: { isBhChat?: boolean }) {
  const content = Container.getInstance(Ids.Content);
  const flow = useFlowManager();
  // Whose contact it is stays the same, whatever happens to the active member meanwhile.
  const [member] = useState(() => memberProvider.activeMember);
  const [contact, setContact] = useState<EmergencyContactRecord>();
  const [isBusy, submit] = useSubmission();
  const relationships = useRelationships();
  const canSkip =
    ld.useLaunchdarklyBoolean('enable-skip-emergency-contact', !Container.getInstance(Ids.Vezodadev).isWendril) &&
    !isBhChat;

  useEffect(() => {
    let isShown = true;
    void readContact(member)
      .catch((error) => {
        log.error('The emergency contact was not read', error);
        return NOBODY;
      })
      .then((found) => isShown && setContact(found));
    return () => {
      isShown = false;
    };
  }, [member]);

  if (!contact) return <Waiting />;

  const change = (changes: Partial<EmergencyContactRecord>) =>
    setContact((former = NOBODY) => ({ ...former, ...changes }));
  const complete = async (event_name: string) => {
    await flow.completeStage('emergency-contact', { event_name });
    await flow.nextStage();
  };
  const save = async () => {
    await saveContact(member, contact);
    await complete(EVENTS.PRE_VISIT_PREP_STEP_COMPLETED);
  };
  const isComplete = Object.values(contact).every((entry) => entry.trim());

  return (
    <AccountCompletionContainer
      title={content.getString(
        getPedsKeyIfNeeded('visit.intake.completion.emergency_contact.title'),
        'Add an emergency contact',
      )}
      isBusy={isBusy}
      footer={
        <>
          <ZelkButton
            title={content.getString('common.continue')}
            disabled={!isComplete || isBusy}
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
      <View style={styles.form}>
        <FormField
          label={text('visit.intake.completion.emergency_contact.name')}
          value={contact.emergencyName}
          autoCapitalize="words"
          onChangeText={(emergencyName) => change({ emergencyName })}
        />
        <FormField label={text('visit.intake.completion.emergency_contact.relationship')} hideIcon>
          <DropdownV2
            accessibilityLabel={text('visit.intake.completion.emergency_contact.relationship')}
            placeholder={text('visit.intake.completion.emergency_contact.select', 'Select...')}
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
            initValue={contact.emergencyPhone}
            TextComponent={DecoratedTextInput}
            textProps={{ accessibilityLabel: content.getString('profile.phone') }}
            testID="phone_input_plexa"
            onValueChange={(number, dialCode) =>
              // The dialling code alone is no number.
              change({ emergencyPhone: number.replace('+', '') === dialCode.replace('+', '') ? '' : number })
            }
          />
        </FormField>
      </View>
    </AccountCompletionContainer>
  );
}

export const EmergencyContact = mapNavigationToProps(ROUTES.EMERGENCY_CONTACT, ['isBhChat'])(ContactScreen);

const styles = StyleSheet.create({ form: { gap: Spacing.betweenFields } });
