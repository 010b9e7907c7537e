import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { Spacing } from '#/theme/src/spacing';
import { useWaitTime } from '#/utils/src/visits/use-wait-time';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { Avatar } from '../care-team/avatar';
import type { ScheduleAppointmentModelV2 } from '../scheduler/schedule-appointment-model';
import { ConfirmationFrame } from './confirmation-frame';
import { Translator } from './translator';

/** Before the member joins the queue. */
export const ConfirmAppointment = observer(function ConfirmAppointment({
  model,
}: {
  model: ScheduleAppointmentModelV2;
}) {
  const { chatId } = model;
  useEffect(() => {
    const overrideScreenName = ScreenViewTargets.CONFIRMATION_SCREEN;
    void Container.getInstance(Ids.Analytics).trackScreenView(overrideScreenName, { overrideScreenName, chatId });
  }, [chatId]);
  const content = Container.getInstance(Ids.Content);
  const { getAvailableSectionText } = useWaitTime();
  const borderColor = colorFromTheme(useTheme(), Color.Gray80);
  return (
    <ConfirmationFrame
      confirmTitle={content.getString('scheduler.v2.appointment.confirmation.confirm.button.title', 'Confirm')}
      onPressConfirm={() => void model.handleOnSchedulePress()}
      onPressBack={() => model.handleBackPress()}
    >
      <View style={[styles.card, { borderColor }]}>
        <Avatar photo={content.getAppPicImageUrlEx('scheduler.v2.slot.picker.on-demand.slot.image')?.url} />
        <View style={styles.texts}>
          <Text typo={Typography.BodyMobileBold}>
            {content.getString('scheduler.v2.appointment.confirmation.visit.details.title', 'On-demand visit')}
          </Text>
          <Text typo={Typography.InfoInfoBold} color={Color.PrimaryBlue}>
            {getAvailableSectionText()}
          </Text>
          <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
            {content.getString(
              'scheduler.v2.appointment.confirmation.visit.details.subtitle',
              'This option adds you to the queue. We’ll match you with the next available provider.',
            )}
          </Text>
        </View>
      </View>
      {model.translatorLanguages.length > 0 && (
        <Translator
          initialValue={model.selectedTranslatorLanguage}
          languages={model.translatorLanguages}
          onSelectLanguage={(language) => model.setSelectedTranslatorLanguage(language)}
        />
      )}
    </ConfirmationFrame>
  );
});

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: Spacing.betweenCards,
    padding: Spacing.inCard,
    borderRadius: 15,
    borderWidth: 1,
  },
  texts: { flex: 1, gap: Spacing.tight },
});
