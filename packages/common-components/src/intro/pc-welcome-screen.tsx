import { StyleSheet, View } from 'react-native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { INTRO_PARAMS, IntroPage } from './intro-page';
import { IntroPicture } from './intro-picture';
import type { PcWelcomeParams } from './intro-screens';
import { openUrgentCare } from './open-urgent-care';

function PcWelcome(params: PcWelcomeParams) {
  const { image, urgentCareCtaButtonTitle, urgentCareCtaButton, goToUrgentCare = openUrgentCare } = params;
  return (
    <IntroPage
      {...params}
      picture={<IntroPicture url={image?.url} resizeMode="contain" style={styles.picture} />}
      descriptionTypo={Typography.WebInfo}
      showShadow={false}
    >
      <View style={styles.urgentCare}>
        <Text align="center">{urgentCareCtaButtonTitle}</Text>
        {urgentCareCtaButton ? (
          <Button
            type={ButtonType.Inline}
            title={urgentCareCtaButton}
            underlineOverride={false}
            hitSlop={15}
            onPress={() => goToUrgentCare()}
          />
        ) : null}
      </View>
    </IntroPage>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: 235 },
  urgentCare: { alignItems: 'center', gap: Spacing.inGroup },
});

export const PcWelcomeScreen = mapNavigationToProps(Routes.PcWelcomeScreen, [
  ...INTRO_PARAMS,
  'urgentCareCtaButtonTitle',
  'urgentCareCtaButton',
])(PcWelcome);
