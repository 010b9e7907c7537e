import { StyleSheet } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { runtimeKey } from '#/services/src/runtime-key';
import { Spacing } from '#/theme/src/spacing';
import type { InfoCardData, InfoItem } from '#/wire/src/messages/info-card';
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import { Icon } from '#/zelkui/src/icon/icon';
import { Page } from '#/zelkui/src/page/page';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { DoctorPicture } from './doctor-picture';
import { parseTextFromSalesforce } from './parse-text-from-salesforce';

/** The clinician's profile. */
function Profile({ data }: { data?: InfoCardData }) {
  if (!data) return null;
  const [aboutMe, ...items] = data.extraInfo?.data ?? [];
  return (
    <Screen
      invert
      testID="chat.infoCard.infoCardExtended.styledScreen.screen"
      renderHeader={({ onBackPress }) => (
        <Header invert showBack centerTitle={keyOrText(data.cardName)} onLeftIconPress={onBackPress} />
      )}
    >
      <DoctorProfile data={data} />
      <Separator />
      <Page tabIndex={0}>
        {!!aboutMe?.body && (
          <View testID="chat.infoCard.infoCardExtended.aboutMeContainer.view" style={styles.aboutMe}>
            <Paragraph {...aboutMe} />
            <Separator />
          </View>
        )}
        {items.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two items may have the same heading, and none ever moves.
          <Paragraph key={`doctor_card_${item.title}_${index}`} {...item} />
        ))}
      </Page>
    </Screen>
  );
}

export const InfoCardExtended = mapNavigationToProps(Routes.DoctorProfile, ['data'])(Profile);

function DoctorProfile({ data }: { data: InfoCardData }) {
  const content = Container.getInstance(Ids.Content);
  const { titleContent, descriptionContent } = data;
  return (
    <View testID="chat.infoCard.doctorProfile.personalDetailsContainer.view" style={styles.details}>
      {Container.getInstance(Ids.BrandingManager).isPoweredByVisible() && (
        <View testID="chat.infoCard.doctorProfile.poweredByContainer.view" style={styles.poweredBy}>
          <Icon name="affiliatedProfessionalOf" />
          <Icon name="poweredByZelkSmall" />
        </View>
      )}
      <View style={styles.person}>
        <DoctorPicture
          url={data.pic}
          size={84}
          color={Color.TextSecondary}
          imageTestID="chat.infoCard.doctorProfile.avatar.image"
          iconTestID="chat.infoCard.doctorProfile.placeholderIcon.icon"
        />
        <View style={styles.names}>
          <Text typo={Typography.H3Mobile} role="heading" testID="chat.infoCard.doctorProfile.name.text">
            {titleContent ? parseTextFromSalesforce(titleContent, content) : data.title}
          </Text>
          <Text typo={Typography.BodyMobile} testID="chat.infoCard.doctorProfile.description.text">
            {descriptionContent ? parseTextFromSalesforce(descriptionContent, content) : data.description}
          </Text>
          <Text
            typo={Typography.InfoInfo}
            color={Color.TextSecondary}
            testID="chat.infoCard.doctorProfile.caption.text"
          >
            {keyOrText(data.caption)}
          </Text>
        </View>
      </View>
    </View>
  );
}

function Paragraph({ title, body }: InfoItem) {
  if (!title || !body) return null;
  return (
    <View style={styles.paragraph}>
      <Text typo={Typography.BodyMobileBold} role="heading">
        {keyOrText(title)}
      </Text>
      <Text typo={Typography.BodyMobile} testID={`chat.doctorProfile.infoCard.${title}.text`}>
        {keyOrText(body)}
      </Text>
    </View>
  );
}

function Separator() {
  return <View height={1} backgroundColor={Color.GeneralSubtle} />;
}

function keyOrText(text: string | undefined): string | undefined {
  return text && Container.getInstance(Ids.Content).getString(runtimeKey(text), text);
}

const styles = StyleSheet.create({
  details: { gap: Spacing.betweenCards, paddingHorizontal: Spacing.margin, paddingVertical: Spacing.underHeader },
  poweredBy: { flexDirection: 'row', justifyContent: 'flex-end', gap: Spacing.tight },
  person: { flexDirection: 'row', alignItems: 'center', gap: Spacing.inCard },
  names: { flex: 1, gap: Spacing.tight },
  aboutMe: { gap: Spacing.underHeader },
  paragraph: { gap: Spacing.tight },
});
