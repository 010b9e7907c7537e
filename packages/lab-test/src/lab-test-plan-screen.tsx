import { ScrollView, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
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
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { CarePlanStatus, type Progress } from './plan-status';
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
        {progress === undefined ? <CarePlanInitial /> : <CarePlanStatus initial={progress} />}
      </ScrollView>
    </Screen>
  );
}

export const LabTestPlan = mapNavigationToProps(Routes.LabTestPlan, ['progress'])(Plan);

const openOverview = () => NavService.navigate(Routes.LabOverview, { startPage: 'Overview' });
const openSearch = () => NavService.navigate(Routes.LabOverview, { startPage: 'Search' });

/** What is to be done, and what the tests cost. */
function CarePlanInitial() {
  return (
    <>
      <View style={styles.steps}>
        <CarePlanStep
          icon="labFlask"
          description={text('ipc.care_plan_tab.purchase_lab_test')}
          secondaryText={{ text: text('ipc.care_plan_tab.view_test_details'), onPress: openOverview }}
          connector
          index={0}
        />
        <CarePlanStep
          icon="mapPinIcon"
          description={text('ipc.care_plan_tab.go_to_test')}
          secondaryText={{ text: text('ipc.care_plan_tab.view_locations'), onPress: openSearch }}
          connector
          index={1}
        />
        <CarePlanStep icon="doctorNotes" description={text('ipc.care_plan_tab.zelk_follow_up')} index={2} />
      </View>
      <CostSummary
        tests={[
          { description: 'Chlamydia and Gonorrhea', cost: '$40' },
          { description: 'Urinalysis', cost: '$6' },
        ]}
        totalCost="$46"
        onPurchasePress={openOverview}
      />
    </>
  );
}

interface CarePlanStepProps {
  icon: IconName;
  description: string | undefined;
  /** Leads to more about the step. */
  secondaryText?: { text: string | undefined; onPress: () => void };
  /** Whether a line leads down to the next step. */
  connector?: boolean;
  index: number;
}

function CarePlanStep({ icon, description, secondaryText, connector = false, index }: CarePlanStepProps) {
  const backgroundColor = colorFromTheme(useTheme(), Color.Divider);
  return (
    <View style={styles.step}>
      <View style={styles.icon}>
        <Icon name={icon} />
        {connector && <View style={[styles.connector, { backgroundColor }]} />}
      </View>
      <View style={styles.grows}>
        <Text typo={Typography.BodyMobileBold}>{description}</Text>
        {secondaryText && (
          <ZelkButton
            testID={`step_${index}`}
            variant={ButtonVariant.BlueText}
            title={secondaryText.text}
            onPress={secondaryText.onPress}
            style={styles.link}
          />
        )}
      </View>
    </View>
  );
}

interface CostSummaryProps {
  tests: Array<{ description: string; cost: string }>;
  totalCost: string;
  onPurchasePress: () => void;
}

function CostSummary({ tests, totalCost, onPurchasePress }: CostSummaryProps) {
  const backgroundColor = colorFromTheme(useTheme(), Color.Divider);
  return (
    <Card>
      {tests.map(({ description, cost }) => (
        <PriceLine key={description} description={description} price={cost} />
      ))}
      <View style={[styles.rule, { backgroundColor }]} />
      <PriceLine isTotal description={text('ipc.care_plan_tab.total_cost')} price={totalCost} />
      <ZelkButton
        testID="purchase_button"
        title={text('ipc.care_plan_tab.purchase_button')}
        onPress={onPurchasePress}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  content: { gap: Spacing.underHeader, padding: Spacing.margin },
  steps: { gap: 5 },
  icon: { alignItems: 'center' },
  connector: { width: 2, height: 35, marginTop: 5 },
  rule: { height: 1 },
  step: { flexDirection: 'row', gap: Spacing.betweenCards },
  grows: { flex: 1, alignItems: 'flex-start' },
  link: { minHeight: 44 },
});
