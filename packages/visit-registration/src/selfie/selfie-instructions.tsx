/*
 * Renders the step that explains the selfie and leads to the camera. Pressing the box opens the
 * SELFIE_TAKE route through openStage; the photo goes from there straight to the review screen and
 * doesn't pass through this component. Continue is therefore permanently disabled here, and the
 * working one sits on the review screen. The flow supplies the id of the member whom the title is
 * about.
 */
import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { ContactCareTeamFooterText } from '#/common-components/src/footer-texts/contact-care-team-footer-text';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PRE_VISIT_PREP_ROUTES as ROUTES } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { useFlowManager } from '#/utils/src/flow-manager/flow-manager-context';
import { openStage } from '#/utils/src/flow-manager/open-stage';
import { getTextAbout } from '#/utils/src/members/get-peds-key-if-needed';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { AccountCompletionContainer } from '../kit/account-completion-container';

/**
 * A content key, unlike SELFIE_BODY below, which is the English text itself. The review screen
 * looks this key up with a shorter text of its own.
 */
export const SELFIE_HEADER = 'visit.intake.selfie_info.header';
export const SELFIE_BODY = 'Before every visit, you’ll submit a photo of yourself for your clinician to confirm.';

/** What the selfie is for. The box opens the camera; the button below waits for the photo. */
export function SelfieInstructions() {
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  const flow = useFlowManager();
  // Colours depend on the theme, so they are worked out at render time and laid over the static
  // styles.box. That style holds the borderWidth, without which borderColor would show nothing.
  const box = {
    borderColor: colorFromTheme(theme, Color.Gray80),
    backgroundColor: colorFromTheme(theme, Color.SurfaceDim),
  };
  return (
    <AccountCompletionContainer
      title={getTextAbout(flow.getMemberId(), SELFIE_HEADER, 'Take a selfie to verify identity')}
      body={content.getString('visit.intake.selfie_info.body', SELFIE_BODY)}
      footer={
        <>
          <ZelkButton
            disabled
            title={content.getString('common.continue', 'Continue')}
            testID="plexa.open_camera_button"
          />
          <ContactCareTeamFooterText />
        </>
      }
    >
      <Touchable accessibilityRole="button" onPress={() => openStage(ROUTES.SELFIE_TAKE)} style={[styles.box, box]}>
        <Icon name="cameraButton" color={Color.ButtonBlueText} />
        <Text typo={Typography.BodyMobileBold}>
          {content.getString('visit.intake.selfie_info.title', 'Take a selfie')}
        </Text>
      </Touchable>
    </AccountCompletionContainer>
  );
}

/**
 * minHeight rather than height lets the box grow when larger text needs more than 200.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.inGroup,
    minHeight: 200,
    borderWidth: 2,
    borderRadius: 5,
  },
});
