import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Card } from '#/zelkui/src/card/card';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { getEthnicities, getHeight, getSmoking, getWeight } from './general-info-texts';
import type { HealthProfileModel } from './health-profile-model';
import { AddItemButton, Detail, ProfileRow, Separated } from './profile-rows';

/** The card with ethnicity, height and weight, and smoking. */
export const GeneralInfo = observer(function GeneralInfo({ model }: { model: HealthProfileModel }) {
  const content = Container.getInstance(Ids.Content);
  const ethnicities = getEthnicities(model.question('ethnicity'));
  const height = getHeight(model.question('height'));
  const weight = getWeight(model.question('weight'));
  const smoking = getSmoking(model.question('smoking'));
  return (
    <Card title={content.getString('zelkmd.portal.medhistory.general_information')}>
      <Separated>
        <ProfileRow showsEdit={ethnicities.length > 0} onPress={() => model.onEditEthnicity()}>
          <Answer
            title={content.getString('health.profile.general.info.title', 'Ethnicity')}
            text={ethnicities.length > 0 ? ethnicities.join('\n') : undefined}
          />
        </ProfileRow>
        <ProfileRow showsEdit={!!height && !!weight} onPress={() => model.onEditHeightWeight()}>
          <Answer
            title={content.getString('medical.history.general.info.height', 'Height')}
            text={height || undefined}
          />
          <View style={styles.gap} />
          <Answer
            title={content.getString('medical.history.general.info.weight', 'Weight')}
            text={weight || undefined}
          />
        </ProfileRow>
        {model.question('smoking') && (
          <ProfileRow showsEdit={!!smoking} onPress={() => model.onEditSmoking()}>
            <Answer
              title={content.getString('health.profile.general.info.smoking', 'Smoking status')}
              text={smoking || undefined}
            />
          </ProfileRow>
        )}
      </Separated>
    </Card>
  );
});

function Answer({ title, text }: { title: string; text: string | undefined }) {
  return (
    <>
      <Detail>{title}</Detail>
      {text === undefined ? (
        <AddItemButton />
      ) : (
        <Text typo={Typography.BodyMobile} style={styles.answer}>
          {text}
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  gap: { height: Spacing.tight },
  // Right to left, feet and inches would change places.
  answer: { writingDirection: 'ltr' },
});
