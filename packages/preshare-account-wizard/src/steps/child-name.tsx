import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PreshareAccountRoutes as ROUTES } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { FormScreen } from '../kit/form-screen';
import { NameFields, useNames } from '../kit/name-fields';
import { trackPress } from '../kit/track-press';
import { useStepAction } from '../kit/use-step-action';
import type { StepProps, WizardStep } from '../router';

interface NameStepProps extends StepProps {
  isChild?: boolean;
}

/** The legal name: the account holder's, or that of the child whom the wizard is for. */
export function NameStep({ router, isChild = false }: NameStepProps) {
  const { store } = router;
  const content = Container.getInstance(Ids.Content);
  const [isBusy, submit] = useStepAction('ex');
  const { dependent_member_name = '' } = store.dependentMemberData;
  const names = useNames(isChild ? { firstName: store.childFirstName, lastName: store.childLastName } : store);

  const goOn = async () => {
    trackPress(ButtonPressTargets.USERLEGALNAME_NEXT);
    if (!names.check()) return;
    const { firstName, lastName } = names.form;
    Object.assign(store, isChild ? { childFirstName: firstName, childLastName: lastName } : names.form);
    await router.navigateToNextScreen();
  };

  return (
    <FormScreen
      first={router.isFirstScreen()}
      onCancel={router.navigateToPreviousScreen}
      isBusy={isBusy}
      instructionsText={
        isChild
          ? content.getString('plexa.account_name.instructions.full_name_child', '', { dependent_member_name })
          : content.getString('plexa.account_name.instructions.full_name', '')
      }
      instructionsTextRemarks={content.getString('plexa.account_name.instructions.remark')}
      actions={
        <ZelkButton
          title={content.getString('common.next')}
          testID="next_button_account_name"
          onPress={() => submit(goOn)}
        />
      }
    >
      <NameFields names={names} isChild={isChild} />
    </FormScreen>
  );
}

export const childName: WizardStep = {
  route: ROUTES.CHILD_NAME,
  screen: (props) => <NameStep isChild {...props} />,
};
