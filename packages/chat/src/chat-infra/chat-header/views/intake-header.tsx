import { observer } from 'mobx-react-lite';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { ExpandableHeader } from '#/zelkui/src/expandable-header/expandable-header';
import { withDependentsName } from '../header-texts';
import { BackButton, type HeaderViewProps, isPartnerEdition, ProgressStrip } from './header-parts';

/** A visit's header. It says whose visit it is when that is not the account holder's. */
export const IntakeHeader = observer(function IntakeHeader({ model }: HeaderViewProps) {
  const isProgressBarEnabled = useLaunchdarklyBoolean('enable-progress-bar-in-chat-header', false);
  const { completion, completionSteps = [] } = model.facts;
  const numberOfSteps = Math.max(0, ...completionSteps.map((step) => step.step_position));
  return (
    <ExpandableHeader
      invert={isPartnerEdition()}
      title={withDependentsName(model.title, model.memberId)}
      subTitle={model.subtitle ?? null}
      shouldDisableExpand
      hideExpandableIcon
      renderLeftSection={() => <BackButton onPress={model.backPress} />}
      renderMiddleSection={() => isProgressBarEnabled && <ProgressStrip {...{ completion, numberOfSteps }} />}
    />
  );
});
