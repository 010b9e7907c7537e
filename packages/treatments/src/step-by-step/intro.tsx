import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { TextLink } from '#/common-components/src/search/text-link';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import type { KeyAfter } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { configuration } from '#/utils/src/configuration/configuration';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { formatMedicationName } from '../texts/treatments';
import { type StepProps, TreatmentScreens } from './select-model';
import { StepPage } from './step-page';

const { MEDICATION_INTRO, MEDICATION_SELECT } = TreatmentScreens;

export const Intro = observer(function Intro({ model }: StepProps) {
  const text = (key: KeyAfter<'treatmentSelect.intro.'>) =>
    Container.getInstance(Ids.Content).getString(`treatmentSelect.intro.${key}`) ?? '';
  const { recommendedMedication: recommended } = model;
  const accept = () => {
    if (recommended) model.updateMedication(recommended);
    model.continueWithMedication(MEDICATION_INTRO);
  };
  const explain = (name: string) => {
    const uri = `${configuration.get('ZELK_PUBLIC_WEB_URL')}/learn/medication/${encodeURIComponent(name.toLowerCase())}`;
    NavService.navigate(Routes.WebviewModal, { uri });
  };
  return (
    <StepPage title={text('recommendation_title')} isReady={!!recommended} onContinue={accept}>
      <Icon name="treatmentWelcomeIllustration" style={styles.picture} />
      {recommended && (
        <>
          <Text typo={Typography.H3Mobile}>{formatMedicationName(recommended)}</Text>
          <Text typo={Typography.BodyMobile}>{recommended.description}</Text>
          <TextLink title={text('why_this_medication')} style={styles.link} onPress={() => explain(recommended.name)} />
        </>
      )}
      <TextLink
        title={text('select_another')}
        style={styles.link}
        onPress={() => model.navigateToScreen(MEDICATION_INTRO, MEDICATION_SELECT)}
      />
    </StepPage>
  );
});

const styles = StyleSheet.create({
  picture: { alignSelf: 'center' },
  link: { alignSelf: 'flex-start' },
});
