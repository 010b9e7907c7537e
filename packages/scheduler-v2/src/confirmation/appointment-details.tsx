import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { CareTeamIcon } from '#/zelkui/src/vector-icons/care-team-icon';
import { Avatar } from '../care-team/avatar';
import { ProviderLanguages } from '../care-team/provider-languages';

interface AppointmentDetailsProps {
  dateTimeTitle?: string;
  dateTimeWarning?: string;
  practitionerName?: string;
  practitionerUrl?: string;
  languages?: string[];
  /** Stands last in the card. */
  children?: ReactNode;
}

/** A visit's time and its clinician. */
export function AppointmentDetails(props: AppointmentDetailsProps) {
  const { dateTimeTitle, dateTimeWarning, practitionerName, practitionerUrl, languages, children } = props;
  const borderColor = colorFromTheme(useTheme(), Color.DisclaimerBorder);
  return (
    <View style={[styles.card, { borderColor }]}>
      {practitionerUrl ? <Avatar photo={practitionerUrl} /> : <CareTeamIcon size={72} />}
      <View style={styles.texts}>
        {!!dateTimeTitle && <Text typo={Typography.BodyMobileBold}>{dateTimeTitle}</Text>}
        {!!dateTimeWarning && (
          <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
            {dateTimeWarning}
          </Text>
        )}
        {!!practitionerName && <Text typo={Typography.BodyMobile}>{practitionerName}</Text>}
        <ProviderLanguages codes={languages} />
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: Spacing.betweenCards,
    padding: Spacing.inCard,
    borderRadius: 15,
    borderWidth: 1,
  },
  texts: { flex: 1, gap: Spacing.tight },
});
