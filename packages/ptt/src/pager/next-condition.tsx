import { NavigationRouteContext } from '@react-navigation/core';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { replaceOwnRoute } from '#/navigation/src/leave-own-route';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { Card } from '#/zelkui/src/card/card';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { TextBox } from '../blocks/text-box';
import { SmallText } from '../blocks/text-roles';
import type { PttParams } from '../ptt-params';

/** Leads on to the next condition of the results, whose pages take the place of these: back still leads to the results. */
export function NextCondition(params: PttParams) {
  const { chatId, allConditions, severities, contentContext, variables, fromIRR } = params;
  const { zelkmdPromoData, onPressZelkMdPromo } = params;
  const routeKey = useContext(NavigationRouteContext)?.key;
  const conditionId = allConditions?.[allConditions.indexOf(params.conditionId) + 1];
  if (!conditionId) return null;

  const content = Container.getInstance(Ids.Content);
  const name = content.getCondition(conditionId, 'name', contentContext, variables);
  const condition = typeof name === 'string' ? name : undefined;
  const results = { chatId, allConditions, severities, contentContext, variables, fromIRR };
  const next = { conditionId, condition, ...severities?.[conditionId] };
  return (
    <Card
      testID="ptt.next_condition"
      style={styles.card}
      onPress={() =>
        replaceOwnRoute(routeKey, Routes.PttPtv, { ...results, ...next, zelkmdPromoData, onPressZelkMdPromo })
      }
    >
      <View style={styles.texts}>
        <SmallText>{content.getString('ptt.next_condition')}</SmallText>
        <TextBox.Title>{condition}</TextBox.Title>
      </View>
      <Icon name="chevron" flipRTL color={Color.GeneralAction} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, gap: Spacing.tight },
});
