import { StyleSheet, View } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { Spacing } from '#/theme/src/spacing';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { EmailSupportLink } from './support';

/** Says that something was not saved. The words for the support page end the sentence. */
export function showErrorWithBottomSheet(text: string, supportLinkText?: string): void {
  NavService.navigate(Routes.BottomSheet, {
    title: Container.getInstance(Ids.Content).getString('visit.intake.server_error.title'),
    useChildrenHeight: true,
    // With it the sheet has a cross.
    handleClose: () => {},
    analyticsScreenName: ScreenViewTargets.CTA_ERROR_POPUP,
    children: (
      <View style={styles.error}>
        <Text typo={Typography.BodyMobile}>
          {supportLinkText && !text.endsWith(' ') ? `${text}. ` : text}
          {supportLinkText && <EmailSupportLink typo={Typography.BodyMobile}>{supportLinkText}</EmailSupportLink>}
        </Text>
      </View>
    ),
  });
}

const styles = StyleSheet.create({
  error: { paddingHorizontal: Spacing.margin, paddingVertical: Spacing.underHeader },
});
