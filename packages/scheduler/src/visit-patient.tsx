import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { forChild } from '#/utils/src/members/for-child';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

/** Names the child whose visit it is. */
export function VisitPatient({ chatId }: { chatId: string }) {
  const patient = forChild(Container.getInstance(Ids.HomeButtonsProvider).getVisitOfChat(chatId).memberId);
  return patient ? (
    <Text typo={Typography.BodyMobileBold} align="center" style={styles.patient}>
      {patient}
    </Text>
  ) : null;
}

const styles = StyleSheet.create({ patient: { marginHorizontal: Spacing.margin, marginTop: Spacing.betweenCards } });
