/*
 * Draws the page of one care plan item: a band with its title and picture, and the description
 * below. Texts from the route's params win, and the shared store fills in those that are missing;
 * as an observer, the component renders again when the store changes. It reads and clears the
 * store but starts no fetch, so an opener that passes no texts has to call fetchData on the store
 * itself.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { InfoItemType } from '#/services/src/enumerations/info-item-type';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { Spacing } from '#/theme/src/spacing';
import { isPartner } from '#/wire/src/editions';
import { Color } from '#/zelkui/src/color';
import { Activity } from '#/zelkui/src/decorators/activity';
import { Header } from '#/zelkui/src/header/header';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { useStores } from '../stores-context';

export interface ItemInfoParams {
  /**
   * Chooses the header's title and the picture. Without it the page has neither, but still shows
   * its texts.
   */
  type?: InfoItemType;
  title?: string;
  /** Markdown, of a task what the clinician wants done, or a view that is shown as it comes. */
  description?: ReactNode;
  /** Takes the place of the header, and so brings the way back. */
  renderCustomHeader?: ReactNode;
  contentCode?: string;
  /** The name under which the route's change is tracked. */
  analyticsScreenName?: string;
}

/**
 * The satisfies clause demands an entry for each InfoItemType and a known text key in it, so a new
 * item type doesn't compile until it has a look.
 */
const looks = {
  [InfoItemType.LABS]: { header: 'carePlan.infoScreen.labs.headerTitle', picture: 'labsInfoIllu' },
  [InfoItemType.MEDICATION]: { header: 'carePlan.infoScreen.medication.headerTitle', picture: 'medicationInfoIllu' },
  [InfoItemType.TASK]: { header: 'carePlan.infoScreen.task.headerTitle', picture: 'taskInfoIllu' },
} satisfies Record<InfoItemType, { header: TextKey; picture: string }>;

/** Explains one item of a care plan. */
const ItemInfo = observer(function ItemInfo({ type, title, description, renderCustomHeader }: ItemInfoParams) {
  const { infoScreenStore: model } = useStores();
  // The effect does nothing on mounting and returns the clearing as its cleanup. Texts fetched
  // before the page appeared therefore survive, while those of this item are gone when the next
  // one opens.
  useEffect(() => () => model.clear(), [model]);
  // Only null or undefined falls through to the store, so an empty description in the params
  // counts as given. A string is rendered as Markdown further down, and anything else is placed on
  // the page as it is.
  const text = description ?? model.description;
  const look = type && looks[type];
  // The method is taken off its object and called without it, so it must not depend on this.
  const { getPartnerType } = Container.getInstance(Ids.Vezodadev);
  const ground = colorFromTheme(useTheme(), isPartner(getPartnerType()) ? Color.BackgroundGray : Color.Blue90);
  const headerTitle = look && Container.getInstance(Ids.Content).getString(look.header);
  // The empty dependency list ties the tracking to mounting: renders caused by the store's changes
  // don't report another view.
  useEffect(() => {
    void Container.getInstance(Ids.Analytics).trackScreenView(ScreenViewTargets.PC_TASK_INFO);
  }, []);
  return (
    <Screen
      invert
      renderHeader={({ onBackPress }) =>
        renderCustomHeader ?? (
          <Header invert showBack centerTitle={headerTitle} focusOnMount onLeftIconPress={onBackPress} />
        )
      }
    >
      <ScrollView tabIndex={0} contentContainerStyle={styles.content}>
        <View style={[styles.top, { backgroundColor: ground }]}>
          <Text typo={Typography.WebH3} accessibilityRole="header" style={styles.title}>
            {title ?? model.title}
          </Text>
          {look && <Icon name={look.picture} />}
        </View>
        <View style={styles.description}>
          {typeof text === 'string' ? (
            <Markdown
              writer={type === InfoItemType.TASK ? 'unknown' : undefined}
              typo={Typography.WebBody}
              color={Color.TextGeneral}
              linkColor={Color.ButtonBlueText}
            >
              {text}
            </Markdown>
          ) : (
            text
          )}
        </View>
      </ScrollView>
      {model.isLoading && <Activity />}
    </Screen>
  );
});

/**
 * These are the params that ItemInfo takes as props. One that it should read as well has to be
 * added here and in its parameters.
 */
export const InfoScreen = mapNavigationToProps(Routes.CarePlanItemInfoScreen, [
  'type',
  'title',
  'description',
  'renderCustomHeader',
])(ItemInfo);

const styles = StyleSheet.create({
  content: { paddingBottom: Spacing.betweenSections },
  top: { flexDirection: 'row', alignItems: 'center', minHeight: 150, padding: Spacing.margin, gap: Spacing.inGroup },
  title: { flex: 1 },
  description: { padding: Spacing.margin },
});
