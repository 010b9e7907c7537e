import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Routes } from '#/services/src/routes';
import { DisclaimerDrawer, type DisclaimerProps } from './disclaimer-drawer';

/** The screen of "question_disclaimer". */
export const QuestionDisclaimer = mapNavigationToProps(Routes.QuestionDisclaimer, [
  'onDone',
  'onCancel',
  'title',
  'body',
  'submit_title',
])(function QuestionDisclaimer({ title, ...rest }: DisclaimerProps) {
  return <DisclaimerDrawer {...rest} drawerTitle={title} />;
});
