import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { EmptyCareIcons, EmptyStateCard } from '../empty-state-card';
import { SectionCard } from '../section-card';
import { type LabGroup, recentLabs } from './lab-groups';
import { LabItems } from './lab-items';

/** The tests of the last months. The older ones have a screen of their own, with all the others. */
export function LabsCard({ labs, areGrouped }: { labs: LabGroup[]; areGrouped: boolean }) {
  const content = Container.getInstance(Ids.Content);
  const recent = recentLabs(labs);
  const onNavigateToAllTests = () => NavService.navigate(Routes.AllLabTests, { labs, areGrouped });

  const shouldShowEmptyUpcomingTestsState = !recent.length;
  const shouldShowAllTestsButton = recent.length < labs.length;

  const list = () => {
    if (!labs.length) return <EmptyStateCard icon={EmptyCareIcons.LABS} />;
    if (shouldShowEmptyUpcomingTestsState)
      return <EmptyStateCard icon={EmptyCareIcons.EMPTY_UPCOMING_TESTS} onPress={onNavigateToAllTests} />;
    return (
      <>
        <LabItems labs={recent} areGrouped={areGrouped} />
        {shouldShowAllTestsButton && (
          <ZelkButton
            title={content.getString('care.plan.all.tests.button')}
            variant={ButtonVariant.Outlined}
            onPress={onNavigateToAllTests}
          />
        )}
      </>
    );
  };
  return <SectionCard title={content.getString('care.plan.tests.title')}>{list()}</SectionCard>;
}
