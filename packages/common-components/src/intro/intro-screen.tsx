import { StyleSheet } from 'react-native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Routes } from '#/services/src/routes';
import { Typography } from '#/zelkui/src/typography';
import { INTRO_PARAMS, IntroPage } from './intro-page';
import { IntroPicture } from './intro-picture';
import type { IntroParams } from './intro-screens';
import { LinkToUrgentCare } from './link-to-urgent-care';

function Intro(params: IntroParams) {
  const { image, textAlignment, goToUrgentCare } = params;
  return (
    <IntroPage
      {...params}
      picture={<IntroPicture url={image?.url} resizeMode="cover" style={styles.picture} />}
      descriptionTypo={Typography.WebBody}
    >
      {goToUrgentCare && <LinkToUrgentCare {...{ textAlignment, goToUrgentCare }} />}
    </IntroPage>
  );
}

const styles = StyleSheet.create({ picture: { width: '100%', height: 290 } });

export const IntroScreen = mapNavigationToProps(Routes.IntroScreen, INTRO_PARAMS)(Intro);
