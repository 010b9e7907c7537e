import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isRouteOpen } from '#/navigation/src/leave-own-route';
import { NavService } from '#/navigation/src/nav-service';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { DisclaimerTargets } from '#/services/src/targets/disclaimer-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { Spacing } from '#/theme/src/spacing';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { createLogger } from '#/utils/src/logging/create-logger';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

const log = createLogger('app/src/care-plan-tab/agreement-modal');
const AGREEMENT = 'carePlanDisclaimer';

/** Key of the newest popup. */
let popup = '';

/** Shows the care plan's disclaimer. Whoever closes it without accepting it sees it again at the next load. */
export function AgreementModal(): void {
  const content = Container.getInstance(Ids.Content);
  const analytics = Container.getInstance(Ids.Analytics);
  const title = content.getString('care.plan.agreement.title', 'Important');
  const body = content.getLongString('care.plan.agreement.body');
  void analytics.trackDisclaimerView(DisclaimerTargets.CARE_PLAN_MODEL, body ?? '');
  NavService.navigate(Routes.PopupModal, {
    title,
    titleOverride: (
      <Text accessibilityRole="header" typo={Typography.H2Mobile} color={Color.VensaTextError} style={styles.title}>
        {title}
      </Text>
    ),
    bodyOverride: <Markdown typo={Typography.BodyMobile}>{body}</Markdown>,
    buttonsOverride: <AcceptButton />,
    showClose: true,
    onCancel: () => void analytics.trackButtonPress(ButtonPressTargets.CARE_PLAN_DISCLAIMER_DISMISS),
    analyticsScreenName: ScreenViewTargets.CARE_PLAN_DISCLAIMER,
  });
  popup = NavService.getCurrentScreenKey();
}

export const isAgreementOpen = (): boolean => isRouteOpen(popup);

export async function checkAgreements(): Promise<boolean> {
  const { agreements } = await accountsService.getRequiredLegalAgreements(userId());
  return agreements?.includes(AGREEMENT) ?? false;
}

function AcceptButton() {
  const leave = useLeaveOwnRoute();
  const [agreementButtonDisabled, setAgreementButtonDisabled] = useState(false);
  const [accept] = useState(() => oneRunAtATime(sendAcceptance));
  const press = async () => {
    setAgreementButtonDisabled(true);
    await accept();
    leave();
  };
  return (
    <View style={styles.buttons}>
      <ZelkButton
        title={Container.getInstance(Ids.Content).getString('care.plan.agreement.button', 'I understand')}
        disabled={agreementButtonDisabled}
        onPress={() => void press()}
      />
    </View>
  );
}

/** When it fails, the next load finds the agreement missing and asks again. */
async function sendAcceptance(): Promise<void> {
  try {
    await accountsService.updateLegalAgreement(userId(), AGREEMENT);
    void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.CARE_PLAN_DISCLAIMER_CONFIRM);
  } catch (error) {
    log.error('The care plan’s disclaimer was not recorded as accepted', error);
  }
}

const userId = () => Container.getInstance(Ids.UserProvider).userId ?? '';

const styles = StyleSheet.create({
  title: { marginHorizontal: Spacing.margin, marginBottom: Spacing.betweenCards },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', padding: Spacing.margin },
});
