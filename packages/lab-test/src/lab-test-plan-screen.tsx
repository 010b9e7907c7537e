import { ScrollView, StyleSheet, View } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import type { IconName } from '#/theme/src/icons/shared-icons';
import { Spacing } from '#/theme/src/spacing';
import { Card } from '#/zelkui/src/card/card';
import { Header } from '#/zelkui/src/header/header';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { PlanStatus, type Progress } from './plan-status';
import { PriceLine } from './price-line';

const text = (key: TextKey) => Container.getInstance(Ids.Content).getString(key);

/** What the member buys, or how far the tests have got since. */
function Plan({ progress }: { progress?: Progress }) {
  return (
    <Screen
      invert
      renderHeader={({ onBackPress }) => (
        <Header invert showBack centerTitle={text('ipc.care_plan_tab.your_care_plan')} onLeftIconPress={onBackPress} />
      )}
    >
      <ScrollView tabIndex={0} contentContainerStyle={styles.content}>
        {progress === undefined ? <Purchase /> : <PlanStatus initial={progress} />}
      </ScrollView>
    </Screen>
  );
}

export const LabTestPlan = mapNavigationToProps(Routes.LabTestPlan, ['progress'])(Plan);

const steps: Array<{ icon: IconName; text: TextKey; link?: TextKey }> = [
  { icon: 'labFlask', text: 'ipc.care_plan_tab.purchase_lab_test', link: 'ipc.care_plan_tab.view_test_details' },
  { icon: 'mapPinIcon', text: 'ipc.care_plan_tab.go_to_test', link: 'ipc.care_plan_tab.view_locations' },
  { icon: 'doctorNotes', text: 'ipc.care_plan_tab.zelk_follow_up' },
];

const openOverview = () => NavService.navigate(Routes.LabOverview, { startPage: 'Overview' });
const openSearch = () => NavService.navigate(Routes.LabOverview, { startPage: 'Search' });

function Purchase() {
  return (
    <>
      {steps.map(({ icon, text: key, link }, index) => (
        <View key={key} style={styles.step}>
          <Icon name={icon} />
          <View style={styles.grows}>
            <Text typo={Typography.BodyMobileBold}>{text(key)}</Text>
            {link && (
              <ZelkButton
                testID={`step_${index}`}
                variant={ButtonVariant.BlueText}
                title={text(link)}
                onPress={index === 0 ? openOverview : openSearch}
                style={styles.link}
              />
            )}
          </View>
        </View>
      ))}
      <Card>
        <PriceLine description="Chalmydia and Gonorrhea" price="$40" />
        <PriceLine description="Urinalysis" price="$6" />
        <PriceLine isTotal description={text('ipc.care_plan_tab.total_cost')} price="$46" />
      </Card>
      <ZelkButton testID="purchase_button" title={text('ipc.care_plan_tab.purchase_button')} onPress={openOverview} />
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: Spacing.underHeader, padding: Spacing.margin },
  step: { flexDirection: 'row', gap: Spacing.betweenCards },
  grows: { flex: 1, alignItems: 'flex-start' },
  link: { minHeight: 44 },
});
