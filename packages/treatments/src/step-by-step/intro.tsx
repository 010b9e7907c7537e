import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { TextLink } from '#/common-components/src/search/text-link';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import type { KeyAfter } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { configuration } from '#/utils/src/configuration/configuration';
import { Color } from '#/zelkui/src/color';
import { Page } from '#/zelkui/src/page/page';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { formatMedicationName } from '../texts/treatments';
import { IntroPicture } from './intro-picture';
import type { StepProps } from './select-model';
import { IntroExitCodes } from './treatment-steps';

/** Of the texts on the picture. */
const LIGHT = Color.BackgroundNotChat;

export const Intro = observer(function Intro({ model }: StepProps) {
  const text = (key: KeyAfter<'treatmentSelect.intro.'>) =>
    Container.getInstance(Ids.Content).getString(`treatmentSelect.intro.${key}`, '');
  const { recommendedMedication: recommended } = model;
  const accept = () => {
    if (recommended) model.updateMedication(recommended);
    model.getNextScreen(IntroExitCodes.ACCEPT_MEDICATION);
  };
  const explain = (name: string) => {
    const uri = `${configuration.get('ZELK_PUBLIC_WEB_URL')}/learn/medication/${encodeURIComponent(name.toLowerCase())}`;
    NavService.navigate(Routes.WebviewModal, { uri });
  };
  return (
    <View style={styles.fill}>
      <IntroPicture />
      <Page gap={Spacing.betweenCards} contentContainerStyle={styles.foot}>
        <Text typo={Typography.H1Mobile} color={LIGHT} accessibilityRole="header">
          {text('recommendation_title')}
        </Text>
        {recommended && (
          <>
            <Text typo={Typography.H3Mobile} color={LIGHT}>
              {formatMedicationName(recommended)}
            </Text>
            <TextLink
              title={text('why_this_medication')}
              leftIconName="info"
              colorOverride={LIGHT}
              style={styles.start}
              onPress={() => explain(recommended.name)}
            />
          </>
        )}
        <ZelkButton title={text('continue')} disabled={!recommended} onPress={accept} />
        <TextLink
          title={text('select_another')}
          colorOverride={LIGHT}
          onPress={() => model.getNextScreen(IntroExitCodes.SELECT_ANOTHER_MEDICATION)}
        />
      </Page>
    </View>
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  foot: { justifyContent: 'flex-end' },
  start: { alignSelf: 'flex-start' },
});
