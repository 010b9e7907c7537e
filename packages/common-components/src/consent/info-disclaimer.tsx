import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { DisclaimerDrawer, type DisclaimerProps } from './disclaimer-drawer';

/** The screen of "plexa_disclaimer": says who sees what a member tells, unless its caller has a text of its own. */
export const InfoDisclaimer = mapNavigationToProps(Routes.PlexaDisclaimer, [
  'onDone',
  'onCancel',
  'title',
  'body',
  'submit_title',
])(function InfoDisclaimer({ title, body, ...rest }: DisclaimerProps) {
  const content = Container.getInstance(Ids.Content);
  return (
    <DisclaimerDrawer
      {...rest}
      title={title || content.getString('plexa.info_dialog.confirm.title')}
      body={body || content.getLongString('plexa.info_dialog.confirm.body')}
      onAccept={() => {
        void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.ZelkMD_DISCLAIMER_APPROVE);
      }}
    />
  );
});
