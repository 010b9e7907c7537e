import { launchScreen } from '#/navigation/src/launch-screen';
import { leaveOwnRoute } from '#/navigation/src/leave-own-route';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { untilFetched } from '#/utils/src/async/until-fetched';
import type { AnsweredReading } from '#/wire/src/messages/blood-pressure';
import type { BottomSheetProps } from '#/zelkui/src/bottom-sheet/bottom-sheet';
import { LazyLoadScreenProxy } from '#/zelkui/src/lazy-load-screen-proxy/lazy-load-screen-proxy';
import type { BloodPressureProps } from './blood-pressure-model';

const BloodPressure = LazyLoadScreenProxy<BloodPressureProps>(async () => ({
  default: (await untilFetched(() => import('./blood-pressure'))).BloodPressure,
}));

const CANCELED = 'The blood-pressure form was left';

/**
 * Opens the form in a sheet. Resolves once the member has finished and the sheet is gone; rejects when the sheet goes
 * in any other way. A tap beside it does not close it, as that would lose what was typed.
 */
export function openBloodPressureSheet(
  form: Omit<BloodPressureProps, 'onDone'>,
  sheet: Omit<BottomSheetProps, 'children' | 'handleClose'> = {},
): Promise<AnsweredReading[] | undefined> {
  return launchScreen<AnsweredReading[] | undefined>(({ resolve, reject }) => {
    const onDone = (measurements?: AnsweredReading[]) => {
      resolve(measurements);
      leaveOwnRoute(sheetKey);
    };
    NavService.directNavigate(Routes.BottomSheet, {
      title: Container.getInstance(Ids.Content).getString('blood.pressure.and.pulse.title', 'Blood pressure and pulse'),
      pressBehavior: 'none',
      snapPoints: ['94%'],
      ...sheet,
      handleClose: () => reject(new Error(CANCELED)),
      children: <BloodPressure {...form} onDone={onDone} />,
    });
    const sheetKey = NavService.getCurrentScreenKey();
  }, CANCELED);
}
