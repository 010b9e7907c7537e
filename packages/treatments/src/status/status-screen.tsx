import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { appState } from '#/platform/src/app-state';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Color } from '#/zelkui/src/color';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { TreatmentPlanAlertBar } from '../alert-bar/treatment-plan-alert-bar';
import { DisplayBox, PlanCard } from '../plan/display-box';
import { PlanDetails } from '../plan/plan-details';
import { PlanFrame } from '../plan/plan-frame';
import { SummaryItemType } from '../records/summary';
import { SummaryItems } from '../summary/summary-items';
import { getStatusText } from '../texts/treatments';
import type { TreatmentPlanStatusScreenModelDefaultImplementation } from './status-model';

interface StatusProps {
  model: TreatmentPlanStatusScreenModelDefaultImplementation;
}

const text = (key: TextKey) => Container.getInstance(Ids.Content).getString(key);

const TreatmentPlanStatus = observer(function TreatmentPlanStatus({ model }: StatusProps) {
  const { treatmentPlan, subscription, canCancel, needsAssessment } = model;
  useEffect(() => {
    const returns = appState.addListener((state) => state === 'active' && void model.refresh());
    return () => returns.remove();
  }, [model]);
  return (
    <PlanFrame
      model={model}
      renderAlert={() => (
        <TreatmentPlanAlertBar {...{ treatmentPlan, subscription }} onPress={model.onAlertBarButtonPress} />
      )}
      renderFooter={() =>
        needsAssessment && (
          <ScreenFooter>
            <ZelkButton
              title={text('treatmentPlan.statusScreen.actionButton.takeAssessment')}
              onPress={() => void model.onTakeAssessmentPress()}
            />
          </ScreenFooter>
        )
      }
    >
      <PlanDetails model={model} />
      {treatmentPlan.mailOrder && <Orders model={model} />}
      {canCancel && (
        <ZelkButton
          variant={ButtonVariant.Outlined}
          title={text('treatmentPlan.statusScreen.cancelPlanButton')}
          onPress={() => void model.onCancelTreatmentPlan()}
        />
      )}
    </PlanFrame>
  );
});

const Orders = observer(function Orders({ model }: StatusProps) {
  const { currentOrder, summaryData, completedOrders, isOnHold } = model;
  const status = getStatusText(currentOrder?.shippingStatus);
  const onHold = {
    text: text('treatmentPlan.actionRequired.paymentFailure.onHold') ?? '',
    backgroundColor: Color.BackgroundWarning,
  };
  return (
    <>
      {model.areOrdersMissing && <FailedState onRetry={model.fetchData} />}
      {currentOrder && (
        <DisplayBox title={text('treatmentPlan.activePlanScreen.currentOrder.title')} icon="truck">
          <PlanCard label={status ? { text: status, backgroundColor: Color.LabelBackground } : undefined}>
            <SummaryItems items={currentOrder.items} showPrice={false} />
          </PlanCard>
        </DisplayBox>
      )}
      {summaryData && (
        <DisplayBox title={text('treatmentPlan.activePlanScreen.followingOrder.title')} icon="truck">
          <PlanCard label={isOnHold ? onHold : undefined}>
            <SummaryItems
              items={summaryData.items}
              disabled={isOnHold}
              editableFields={[SummaryItemType.ADDRESS, SummaryItemType.PAYMENT]}
              onEditPress={(type) => void model.onEditPress(type)}
            />
          </PlanCard>
        </DisplayBox>
      )}
      {completedOrders.length > 0 && (
        <DisplayBox title={text('treatmentPlan.activePlanScreen.completedOrders.title')} icon="truck">
          {completedOrders.map(({ items }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: orders have no id, and new ones come with a new list.
            <PlanCard key={index}>
              <SummaryItems items={items} showPrice={false} />
            </PlanCard>
          ))}
        </DisplayBox>
      )}
    </>
  );
});

/** How a plan stands, with its orders, and the ways to end it and to take it up again. */
export const TreatmentPlanStatusScreen = mapNavigationToProps(Routes.TreatmentPlanStatusScreen, ['model'])(
  TreatmentPlanStatus,
);
