import { StyleSheet } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { Icon } from '#/zelkui/src/icon/icon';
import { getEditionLook } from '#/zelkui/src/style/edition-look';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '../../constants';
import { DoctorPicture } from './doctor-picture';
import { parseTextFromSalesforce } from './parse-text-from-salesforce';

const TEST_ID = 'chat.infoCard.doctorProfileImage.profileImageContainer.touchable';

/** The clinician who has joined. Where more is known of them, it opens their profile. */
export function InfoCard({ data }: BubbleProps<typeof UICanvasTypes.INFO_CARD>) {
  if (!data) return null;
  const content = Container.getInstance(Ids.Content);
  const name = data.titleContent ? parseTextFromSalesforce(data.titleContent, content) : data.title;
  const { text: color, ground } = getEditionLook().clinician;
  const row = (
    <View backgroundColor={ground} style={styles.row}>
      <DoctorPicture
        url={data.pic}
        size={36}
        color={color}
        imageTestID="chat.infoCard.doctorProfileImage.doctorImage.image"
        iconTestID="chat.infoCard.doctorProfileImage.chatIcon.icon"
      />
      <Text typo={Typography.SystemBold} color={color} style={styles.name}>
        {name}
      </Text>
      {data.extraInfo && <Icon name="info" size={20} color={color} />}
    </View>
  );
  if (!data.extraInfo) {
    return (
      <View testID={TEST_ID} style={styles.card}>
        {row}
      </View>
    );
  }
  return (
    <Touchable
      testID={TEST_ID}
      accessibilityRole="button"
      accessibilityHint={content.getString('common.more_info')}
      style={styles.card}
      onPress={() => NavService.navigate(Routes.DoctorProfile, { data })}
    >
      {row}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { flexShrink: 1, marginTop: Spacing.margin },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.betweenCards,
    padding: Spacing.inGroup,
    paddingEnd: Spacing.inCard,
    borderRadius: 26,
  },
  name: { flexShrink: 1 },
});
