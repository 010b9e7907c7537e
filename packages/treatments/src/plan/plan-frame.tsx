import { observer } from 'mobx-react-lite';
import { type PropsWithChildren, type ReactNode, useEffect } from 'react';
import { Screen } from '#/common-components/src/screen/screen';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Activity } from '#/zelkui/src/decorators/activity';
import { useActivity } from '#/zelkui/src/decorators/use-activity';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { Header } from '#/zelkui/src/header/header';
import { Page } from '#/zelkui/src/page/page';
import type { PlanScreenModel } from './plan-screen-model';

interface PlanFrameProps {
  model: PlanScreenModel;
  renderAlert: () => ReactNode;
  renderFooter?: () => ReactNode;
}

/** The frame of a plan's screens: busy while the plan loads or changes, and with another try where it did not load. */
export const PlanFrame = observer(function PlanFrame(props: PropsWithChildren<PlanFrameProps>) {
  const { model, renderAlert, renderFooter, children } = props;
  const { shown, activity } = useActivity();
  const { isLoading, info } = model;
  useEffect(() => {
    if (isLoading) activity.showActivity();
    else activity.hideActivity();
  }, [isLoading, activity]);
  useEffect(() => () => model.dispose(), [model]);
  const title = Container.getInstance(Ids.Content).getString('treatmentPlan.title');
  return (
    <Screen invert renderHeader={() => <Header invert showBack centerTitle={title} />} renderFooter={renderFooter}>
      {info === 'failed' ? (
        <FailedState onRetry={model.fetchData} />
      ) : (
        <>
          {renderAlert()}
          <Page gap={Spacing.betweenSections}>{children}</Page>
        </>
      )}
      {shown && <Activity />}
    </Screen>
  );
});
