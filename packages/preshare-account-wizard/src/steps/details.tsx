import { useState } from 'react';
import { alerts } from '#/platform/src/alerts';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PreshareAccountRoutes as ROUTES } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { DEFAULT_BIRTHDATE, MAX_BIRTHDATE, MIN_BIRTHDATE } from '#/utils/src/dates/birth-dates';
import { explainOldestAge } from '#/utils/src/dates/explain-oldest-age';
import { DateInput } from '#/zelkui/src/date-input/date-input';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { useFirstWrongField } from '#/zelkui/src/form-field/wrong-fields';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { getFormattedDate } from '#/zelkui/src/zelk-date-time-picker/formatted-date';
import { FormScreen } from '../kit/form-screen';
import { NameFields, useNames } from '../kit/name-fields';
import { trackPress } from '../kit/track-press';
import { useStepAction } from '../kit/use-step-action';
import type { StepProps, WizardStep } from '../router';

interface DetailsStepProps extends StepProps {
  /** A birth date that was known before can't be changed here; a press on it calls this. */
  onKnownDatePress?: () => void;
  earliestBirth?: Date;
}

/** The account holder's name and birth date, read from a document or typed. */
export function DetailsStep({ router, onKnownDatePress, earliestBirth = MIN_BIRTHDATE }: DetailsStepProps) {
  const { store } = router;
  const content = Container.getInstance(Ids.Content);
  const names = useNames(store);
  const [dob, setDob] = useState(store.dob);
  const [isKnown] = useState(onKnownDatePress && store.dob && store.idValidatedByOcr !== false);
  const [isDateChecked, setDateChecked] = useState(false);
  const [isWarned, setWarned] = useState(!store.hasPhotoId && !store.isVerified);
  const [isBusy, submit] = useStepAction('failed to submit form in create account wizard');

  /** Whatever is changed by hand no longer stands as the document has it. */
  const noteChange = () => {
    store.idValidatedByOcr = false;
    if (isWarned) return;
    setWarned(true);
    alerts.alert(
      content.getString('plexa.change_details_warning.title', ''),
      content.getString('plexa.change_details_warning.body'),
      [{ text: content.getString('common.okay', 'Ok') }],
      { cancelable: false },
    );
  };
  const isTooOld = dob !== undefined && dob < earliestBirth;
  const isDateWrong = !dob || isTooOld || dob > MAX_BIRTHDATE;
  const showFirstWrongField = useFirstWrongField();
  const input: typeof names.input = (field, statusText) => {
    const props = names.input(field, statusText);
    const onChangeText = (text: string) => {
      noteChange();
      props.onChangeText(text);
    };
    return { ...props, onChangeText };
  };
  const changeDate = (date: Date | undefined) => {
    noteChange();
    setDob(date);
    setDateChecked(true);
    if (date) {
      Container.getInstance(Ids.Appboy).setDateOfBirth(date.getFullYear(), date.getMonth() + 1, date.getDate());
    }
  };

  const goOn = async () => {
    trackPress(ButtonPressTargets.USERDETAILS_NEXT);
    setDateChecked(true);
    if (!names.check()) return;
    if (isDateWrong) return showFirstWrongField();
    Object.assign(store, names.form, { dob });
    await router.navigateToNextScreen();
  };

  const birthDate = content.getString('profile.birth_date', 'Date of birth');
  return (
    <FormScreen
      first={router.isFirstScreen()}
      onCancel={router.navigateToPreviousScreen}
      isBusy={isBusy}
      instructionsText={content.getString('plexa.account_name.instructions.full_name')}
      instructionsTextRemarks={content.getString('plexa.account_name.instructions.remark')}
      actions={
        <ZelkButton
          title={content.getString('common.next')}
          testID="next_button_account_details"
          disabled={names.hasErrors || (isDateChecked && isDateWrong && !isTooOld)}
          onPress={() => submit(goOn)}
        />
      }
    >
      <NameFields names={{ input }} />
      <FormField
        label={birthDate}
        hideIcon
        status={isDateChecked && isDateWrong ? 'error' : undefined}
        statusText={isTooOld ? explainOldestAge() : content.getString('plexa.account_dob.dob.instructions')}
      >
        {isKnown && dob ? (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel={`${birthDate}, ${getFormattedDate(dob)}`}
            style={{ minHeight: 44, justifyContent: 'center' }}
            onPress={onKnownDatePress}
          >
            <Text>{getFormattedDate(dob)}</Text>
          </Touchable>
        ) : (
          <DateInput
            accessibilityLabel={birthDate}
            value={dob}
            suggestedDate={DEFAULT_BIRTHDATE}
            maximumDate={MAX_BIRTHDATE}
            onChange={changeDate}
          />
        )}
      </FormField>
    </FormScreen>
  );
}

export const details: WizardStep = { route: ROUTES.DETAILS, screen: DetailsStep };
