/*
 * Draws the card of a web booking: a picture with the clinician's name and languages, then rows
 * with an icon for the reason and the time. It holds no state and fetches nothing. Names, language
 * codes and times come ready from the parent, and a part without its value is left out or replaced
 * by a general one.
 */
import CalendarClock from 'lucide-react-native/icons/calendar-clock';
import Stethoscope from 'lucide-react-native/icons/stethoscope';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { CareTeamIcon } from '#/zelkui/src/vector-icons/care-team-icon';
import { VectorIcon } from '#/zelkui/src/vector-icons/vector-icon';
import { Avatar } from '../care-team/avatar';
import { ProviderLanguages } from '../care-team/provider-languages';

interface ClinicianInfoProps {
  /**
   * Missing or empty, it is replaced by a general subtitle, and the languages are left out.
   */
  clinicianName?: string;
  /**
   * Without it the care team icon takes its place, in the same 72 points as the avatar, so the
   * text beside it does not shift.
   */
  clinicianPhoto?: string;
  /**
   * May be undefined: ProviderLanguages then takes an empty list and draws nothing.
   */
  languageCodes?: string[];
  /** The reason for the visit. */
  intentName?: string;
  /**
   * Both times are shown as they come. The parent formats them, and passes an empty text when the
   * visit has no readable start.
   */
  startDate: string;
  checkInTime: string;
}

/** Who will see the member, why and when. Without a clinician, whoever is free next. */
export function ClinicianInfo(props: ClinicianInfoProps) {
  const { clinicianName, clinicianPhoto, languageCodes, intentName, startDate, checkInTime } = props;
  const content = Container.getInstance(Ids.Content);
  const theme = useTheme();
  // These colours depend on the current theme, so they are made on each render and cannot stand in
  // the static styles below.
  const look = {
    backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat),
    borderColor: colorFromTheme(theme, Color.Gray80),
  };
  return (
    <View style={[styles.card, look]}>
      <View style={styles.row}>
        {clinicianPhoto ? <Avatar photo={clinicianPhoto} /> : <CareTeamIcon size={72} />}
        <View style={styles.texts}>
          <Text typo={Typography.BodyMobileBold}>
            {clinicianName || content.getString('scheduler.v2.scheduled_web.subtitle')}
          </Text>
          {!!clinicianName && <ProviderLanguages codes={languageCodes} />}
        </View>
      </View>
      {!!intentName && (
        <Fact icon={Stethoscope}>
          <Text typo={Typography.BodyMobileBold}>{intentName}</Text>
        </Fact>
      )}
      {!!clinicianPhoto && (
        <Fact icon={CalendarClock}>
          <Text typo={Typography.BodyMobileBold}>{startDate}</Text>
          <Text typo={Typography.InfoInfo}>
            {content.getString('scheduler.v2.scheduled_web.check_in_by', '', { endDate: checkInTime })}
          </Text>
        </Fact>
      )}
    </View>
  );
}

/**
 * One row of the card: an icon in the theme's button blue, with one or more lines of text stacked
 * beside it.
 */
function Fact({ icon, children }: { icon: ComponentProps<typeof VectorIcon>['drawing']; children: ReactNode }) {
  return (
    <View style={styles.row}>
      <VectorIcon drawing={icon} stroke={colorFromTheme(useTheme(), Color.ButtonBlueText)} />
      <View style={styles.texts}>{children}</View>
    </View>
  );
}

/**
 * The flex of the texts gives them the width that the picture or icon leaves, so a long name wraps
 * inside the card.
 */
const styles = StyleSheet.create({
  card: { gap: Spacing.inCard, padding: Spacing.inCard, borderRadius: 8, borderWidth: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards },
  texts: { flex: 1, gap: Spacing.tight },
});
