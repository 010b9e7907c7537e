import { observer } from 'mobx-react-lite';
import { useContext, useEffect, useState } from 'react';
import { View } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { links } from '#/platform/src/links';
import { Container } from '#/services/src/container';
import type { KeyAfter } from '#/services/src/contracts/content';
import type { LongTextKey, TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { PRE_VISIT_PREP_ROUTES, Routes } from '#/services/src/routes';
import { getEditionRules } from '#/utils/src/editions/edition-rules';
import { ld } from '#/utils/src/feature-flags/ld';
import { FlowManagerContext } from '#/utils/src/flow-manager/flow-manager-context';
import { createLogger } from '#/utils/src/logging/create-logger';
import { type Insurance, InsuranceStatus } from '#/wire/src/payments';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Typography } from '#/zelkui/src/typography';
import { ButtonComponent } from '../../button-component';
import { trackInsuranceScreen, trackNSAConsentProvided } from '../insurance-analytics';
import type { InsuranceStepProps } from '../insurance-photo-screen-model';
import { StepLayout } from './step-layout';
import { UninsuredButton } from './uninsured-button';

const log = createLogger('payments/src/insurance/steps/insurance-status-step');

type Action = 'continue' | 'getCare' | 'uploadAgain' | 'goHome';

interface StatusLook {
  /** Part of the keys of title and text. */
  key: KeyAfter<'payments.insurance_status.header_'>;
  primary: [label: TextKey, action: Action];
  secondary?: [label: TextKey, action: Action];
  /** What the member agrees to by going on, where the edition asks for it. */
  waiver?: LongTextKey;
}

const GET_CARE: StatusLook['primary'] = ['payments.insurance_status.get_care', 'getCare'];
const CONTINUE: StatusLook['primary'] = ['common.continue', 'continue'];

const looks: Record<InsuranceStatus, StatusLook> = {
  [InsuranceStatus.ACTIVE]: {
    key: 'active',
    primary: CONTINUE,
    waiver: 'payments.insurance_status.waiver_active',
  },
  [InsuranceStatus.INACTIVE]: {
    key: 'inactive',
    primary: GET_CARE,
    secondary: ['payments.insurance_status.inactive.update', 'uploadAgain'],
  },
  [InsuranceStatus.NETWORK]: { key: 'network', primary: CONTINUE },
  [InsuranceStatus.OUT_OF_NETWORK]: { key: 'out_network', primary: GET_CARE, secondary: ['common.close', 'goHome'] },
  [InsuranceStatus.UNKNOWN]: {
    key: 'error',
    primary: CONTINUE,
    secondary: ['payments.insurance_status.upload', 'uploadAgain'],
    waiver: 'payments.insurance_status.waiver_uknown',
  },
};

/** What the insurance covers, and where that leads. */
export const InsuranceStatusStep = observer(function InsuranceStatusStep({ model }: InsuranceStepProps) {
  const content = Container.getInstance(Ids.Content);
  const { completeStage, nextStage } = useContext(FlowManagerContext);
  const continuesAnyway = ld.useLaunchdarklyBoolean('continue-on-any-insurance-status', false);
  const { status = InsuranceStatus.UNKNOWN } = model.insuranceData;
  // A service that knows more kinds than this app has said nothing that it could show.
  const look = looks[status] ?? looks[InsuranceStatus.UNKNOWN];
  const { costConsent } = getEditionRules();
  const dependsOnCover = costConsent === 'unless-covered';
  const isPartlyCovered = dependsOnCover && status === InsuranceStatus.ACTIVE && !isParticipating(model.insuranceData);
  const needsConsent =
    costConsent === 'always' || isPartlyCovered || (dependsOnCover && status === InsuranceStatus.UNKNOWN);
  const { patientId } = model;
  const [hasFailed, setFailed] = useState(false);

  useEffect(() => trackInsuranceScreen(PRE_VISIT_PREP_ROUTES.INSURANCE_STATUS, model.insuranceData.payerName), [model]);
  useEffect(() => {
    if (needsConsent && patientId) trackNSAConsentProvided(patientId);
  }, [needsConsent, patientId]);

  const goOn = async () => {
    if (!model.isInRegistration) return model.nextStep();
    await completeStage?.('insurance');
    await nextStage?.();
  };
  const actions: Record<Action, () => unknown> = {
    continue: goOn,
    getCare: openCareLink,
    uploadAgain: model.uploadAgain,
    goHome: () => NavService.navigate(Routes.HomeTab),
  };
  const run = (action: Action) => async () => {
    setFailed(false);
    try {
      await actions[action]();
    } catch (error) {
      log.error('The insurance’s next step failed', error, { action });
      setFailed(true);
    }
  };

  const [primaryLabel, primaryAction] = continuesAnyway ? CONTINUE : look.primary;
  return (
    <StepLayout
      title={content.getString(`payments.insurance_status.header_${look.key}`)}
      info={content.getString(
        isPartlyCovered ? 'payments.insurance_status.info_active_par' : `payments.insurance_status.info_${look.key}`,
      )}
      hasFailed={hasFailed}
      buttons={
        <>
          <ButtonComponent height={48} onPress={run(primaryAction)}>
            {content.getString(primaryLabel)}
          </ButtonComponent>
          {look.secondary && (
            <ButtonComponent invert height={48} onPress={run(look.secondary[1])}>
              {content.getString(look.secondary[0])}
            </ButtonComponent>
          )}
          {primaryAction !== 'continue' && <UninsuredButton model={model} />}
          {needsConsent && look.waiver && (
            <Markdown typo={Typography.NoticeText} textAlign="center">
              {content.getLongString(look.waiver)}
            </Markdown>
          )}
        </>
      }
    >
      <View style={{ alignItems: 'center' }}>
        <Icon name="InsuranceUploadImage" />
      </View>
    </StepLayout>
  );
});

/** Whether the insurer pays the whole of a visit. */
function isParticipating({ payer }: Insurance): boolean {
  return payer?.configuration?.participating === true;
}

async function openCareLink(): Promise<void> {
  const address = Container.getInstance(Ids.Content).getString('payments.insurance_status.get_care_link', '');
  if (await links.canOpenURL(address)) await links.openURL(address);
}
