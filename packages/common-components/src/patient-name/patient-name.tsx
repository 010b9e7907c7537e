import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { forChild } from '#/utils/src/members/for-child';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

interface PatientNameProps {
  memberId: string | undefined;
  align?: 'center';
}

/** Above a visit or a plan of a child, whose it is. Whoever sees their own needs no name. */
export const PatientName = observer(function PatientName({ memberId, align }: PatientNameProps) {
  const patient = forChild(memberId);
  return patient ? (
    <Text typo={Typography.BodyMobileBold} align={align} style={styles.patient}>
      {patient}
    </Text>
  ) : null;
});

const styles = StyleSheet.create({
  patient: { marginHorizontal: Spacing.margin, marginVertical: Spacing.inGroup },
});
