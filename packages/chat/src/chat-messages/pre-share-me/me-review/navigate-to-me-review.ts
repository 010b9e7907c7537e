import { NavService } from '#/navigation/src/nav-service';
import { PlexaAcuteReviewRoutes as ROUTES } from '#/services/src/routes';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import type { Launcher } from '../../../utils/question/launch-options';

export const navigateToMeReview: Launcher = (parameters) =>
  NavService.directNavigate(ROUTES.ME_REVIEW, {
    ...parameters,
    analyticsScreenName: ScreenViewTargets.MEDICAL_HISTORY_REVIEW,
  });
