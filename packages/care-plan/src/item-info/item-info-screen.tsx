import { type ReactNode, useCallback, useEffect, useState } from 'react';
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
import { NewestRun } from '#/utils/src/async/newest-run';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { CarePlanItemInfo } from '#/wire/src/care-plan';
import { isPartner } from '#/wire/src/editions';
import { Color } from '#/zelkui/src/color';
import { Activity } from '#/zelkui/src/decorators/activity';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { Header } from '#/zelkui/src/header/header';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { carePlanService } from '../api/care-plan-service';

const log = createLogger('care-plan/src/item-info/item-info-screen');

export interface ItemInfoParams {
  type?: InfoItemType;
  title?: string;
  /** Markdown, of a task what the clinician wants done, or a view that is shown as it comes. */
  description?: ReactNode;
  /** Takes the place of the header, and so brings the way back. */
  renderCustomHeader?: ReactNode;
  /** Whose name and text stand in for what is not given. */
  item?: { planId: string; itemId: string };
  contentCode?: string;
  /** The name under which the route's change is tracked. */
  analyticsScreenName?: string;
}

const looks = {
  [InfoItemType.LABS]: { header: 'carePlan.infoScreen.labs.headerTitle', picture: 'labsInfoIllu' },
  [InfoItemType.MEDICATION]: { header: 'carePlan.infoScreen.medication.headerTitle', picture: 'medicationInfoIllu' },
  [InfoItemType.TASK]: { header: 'carePlan.infoScreen.task.headerTitle', picture: 'taskInfoIllu' },
} satisfies Record<InfoItemType, { header: TextKey; picture: string }>;

/** Explains one item of a care plan. Whoever opens it brings the texts, or names the item. */
function ItemInfo({ type, title, description, renderCustomHeader, item }: ItemInfoParams) {
  const { found, load } = useItem(item);
  const read = typeof found === 'object' ? found : undefined;
  const text = description ?? read?.description;
  const look = type && looks[type];
  const { getPartnerType } = Container.getInstance(Ids.Vezodadev);
  const ground = colorFromTheme(useTheme(), isPartner(getPartnerType()) ? Color.BackgroundGray : Color.Blue90);
  const headerTitle = look && Container.getInstance(Ids.Content).getString(look.header);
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
            {title ?? read?.name}
          </Text>
          {look && <Icon name={look.picture} />}
        </View>
        <View style={styles.description}>
          {found === 'loading' && <Activity />}
          {found === 'failed' && <FailedState onRetry={() => void load()} />}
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
    </Screen>
  );
}

export const InfoScreen = mapNavigationToProps(Routes.CarePlanItemInfoScreen, [
  'type',
  'title',
  'description',
  'renderCustomHeader',
  'item',
])(ItemInfo);

function useItem(item: ItemInfoParams['item']) {
  const [found, setFound] = useState<CarePlanItemInfo | 'loading' | 'failed'>();
  const [loads] = useState(() => new NewestRun());
  const load = useCallback(async () => {
    if (!item) return;
    const isNewest = loads.start();
    setFound('loading');
    const info = await carePlanService.getCarePlanItemInfo(item.planId, item.itemId).catch((error): 'failed' => {
      log.error('failed to fetch info data', error);
      return 'failed';
    });
    if (isNewest()) setFound(info);
  }, [item, loads]);
  useEffect(() => {
    void load();
    return () => loads.drop();
  }, [load, loads]);
  return { found, load };
}

const styles = StyleSheet.create({
  content: { paddingBottom: Spacing.betweenSections },
  top: { flexDirection: 'row', alignItems: 'center', minHeight: 150, padding: Spacing.margin, gap: Spacing.inGroup },
  title: { flex: 1 },
  description: { padding: Spacing.margin },
});
