/*
 * Offers two tabs, one that explains the lab tests with their prices and one that searches for a
 * laboratory. The route's startPage decides which is open first; from then on the index in local
 * state does, which TabView reads and changes through its callback. The scenes are chosen by the
 * key of the tab's route. As the tabs are lazy, the search is not mounted until its tab is opened.
 * The explanation mixes texts from the content service with the list of tests kept here.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { TabBar, TabView } from 'react-native-tab-view';
import { useTheme } from 'styled-components/native';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { layoutDirection } from '#/platform/src/layout-direction';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { Divider } from '../plan/plan-card';
import { LabSearch } from './lab-search';

export interface LabOverviewParams {
  /**
   * Counts for the first render alone. Any value other than 'Search', and none at all, opens the
   * overview.
   */
  startPage?: 'Overview' | 'Search';
}

/** Explains the lab tests, and finds a laboratory for them. */
function LabOverviewBase({ startPage }: LabOverviewParams) {
  const theme = useTheme();
  // Gives TabView a width for its first render, before it has measured itself.
  const { width } = useWindowDimensions();
  // The number is a position in the routes below, 0 for the overview and 1 for the search, so
  // reordering those means changing this line as well.
  const [index, setIndex] = useState(startPage === 'Search' ? 1 : 0);
  const content = Container.getInstance(Ids.Content);
  // The tab bar's indicator takes an ordinary style, so the theme colour has to be resolved first;
  // the Text components accept the Color value itself.
  const ink = colorFromTheme(theme, Color.TextGeneral);
  // The keys identify the tabs and are never shown. renderScene compares with 'Lab Search' and
  // gives the overview for anything else, so a changed key there would silently show the wrong
  // page.
  const routes = [
    { key: 'Lab Overview', title: content.getString('ipc.lab_overview.overview_tab'), testID: 'lab_overview_tab' },
    { key: 'Lab Search', title: content.getString('ipc.lab_overview.lab_search'), testID: 'lab_search_tab' },
  ];
  return (
    <Screen
      invert
      renderHeader={({ onBackPress }) => (
        <Header invert showBack centerTitle="Lab test overview" onLeftIconPress={onBackPress} />
      )}
    >
      <TabView
        lazy
        navigationState={{ index, routes }}
        onIndexChange={setIndex}
        commonOptions={{
          // Replaces the bar's own label to use the app's typography. The focused tab gets the
          // stronger colour, and a long title is kept to one line so that both tabs stay the same
          // height.
          label: ({ labelText, focused }) => (
            <Text
              typo={Typography.BodyMobile}
              color={focused ? Color.TextGeneral : Color.TextSecondary}
              numberOfLines={1}
            >
              {labelText}
            </Text>
          ),
        }}
        direction={layoutDirection.isRTL() ? 'rtl' : 'ltr'}
        initialLayout={{ width }}
        renderScene={({ route }) => (route.key === 'Lab Search' ? <LabSearch /> : <LabOverviewScreen />)}
        renderTabBar={(props) => (
          <TabBar
            {...props}
            indicatorStyle={{ backgroundColor: ink }}
            style={{ backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat) }}
          />
        )}
      />
    </Screen>
  );
}

/**
 * Passes startPage from the route's params to the component as a prop.
 */
export const LabOverview = mapNavigationToProps(Routes.LabOverview, ['startPage'])(LabOverviewBase);

/**
 * The const assertion keeps the entries as exact text keys, where a plain array would widen them
 * to string. Their order is the order of the steps, which are numbered from the index plus one.
 */
const HOW_IT_WORKS = ['ipc.lab_overview.how_it_works_bullet1', 'ipc.lab_overview.how_it_works_bullet2'] as const;

/**
 * Each entry becomes one TestItem. The title also serves as its React key, so two tests must not
 * share one, and the price is a finished text that is shown without formatting.
 */
const tests = [
  {
    title: 'Chlamydia & Gonorrhea',
    price: '$40',
    description:
      'This urine test checks for gonorrhea and chlamydia, the two most common sexually transmitted infections (STIs or STDs).',
  },
  {
    title: 'Urinalysis',
    price: '$6',
    description:
      'This is a test done on a urine sample to check for protein, glucose, white or red blood cells, cell fragments and substances such as crystals associated with various conditions. This test is done both routinely and specifically looking for some diseases such as diabetes, urinary tract infection, and kidney problems.',
  },
];

/**
 * The content of the first tab: the costs, the numbered steps and the tests, in one scrolling
 * page. It holds no state, and depends on the theme and the content service alone.
 */
function LabOverviewScreen() {
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  // Both cost texts are filled from this one object, so its property names have to match the
  // placeholders used in them.
  const price = { cost: '$$$*', competitor: '[Competitor]' };
  return (
    <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
      <View style={styles.group}>
        <Icon name="labsInfoIllu" />
        <Text typo={Typography.H3Mobile}>{content.getString('ipc.lab_overview.total_cost', undefined, price)}</Text>
        <Text typo={Typography.BodyMobile}>
          {content.getString('ipc.lab_overview.competitor_cost', undefined, price)}
        </Text>
        <Text typo={Typography.BodyMobile}>{content.getString('ipc.lab_overview.cost_includes')}</Text>
      </View>
      <Divider />
      <View style={styles.group}>
        <Text typo={Typography.H3Mobile} accessibilityRole="header">
          {content.getString('ipc.lab_overview.how_it_works')}
        </Text>
        {HOW_IT_WORKS.map((key, index) => (
          <View key={key} accessible style={styles.step}>
            <View style={[styles.number, { backgroundColor: colorFromTheme(theme, Color.GeneralGood) }]}>
              <Text typo={Typography.BodyMobileBold} color={Color.BackgroundNotChat}>
                {index + 1}
              </Text>
            </View>
            <Text typo={Typography.BodyMobile} style={styles.grows}>
              {content.getString(key)}
            </Text>
          </View>
        ))}
      </View>
      {tests.map((test) => (
        <TestItem key={test.title} {...test} />
      ))}
    </ScrollView>
  );
}

/**
 * The props are typed from the entries of the list, and the caller spreads an entry into them. A
 * field added to the tests is therefore available here without a second type to maintain.
 */
function TestItem({ title, price, description }: (typeof tests)[number]) {
  return (
    <View style={styles.group}>
      <View style={styles.test}>
        <Text typo={Typography.BodyMobileBold} accessibilityRole="header">
          {title}
        </Text>
        <Text typo={Typography.BodyMobileBold}>{price}</Text>
      </View>
      <Text typo={Typography.BodyMobile}>{description}</Text>
    </View>
  );
}

/**
 * The radius of 14 is half of the 28 by 28 box, which makes the step's number a circle. The text
 * beside it has flex 1, so it takes the remaining width and wraps there instead of running off the
 * edge.
 */
const styles = StyleSheet.create({
  page: { gap: Spacing.underHeader, padding: Spacing.margin },
  group: { gap: Spacing.inGroup },
  step: { flexDirection: 'row', alignItems: 'center', gap: Spacing.inGroup },
  number: { width: 28, height: 28, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  grows: { flex: 1 },
  test: { flexDirection: 'row', justifyContent: 'space-between' },
});
