/*
 * Shows the clinician's note of a care plan in a titled card, with an empty-state card in its
 * place when no record is passed. The outer component makes only that choice, so the inner one can
 * rely on a record being there. Date and clinician are worked out before drawing and each is left
 * out when it comes to nothing, while the note's text goes to Markdown in either case.
 */
import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { formatDate } from '#/utils/src/dates/display-date';
import { parseDate } from '#/utils/src/dates/parse-date';
import type { ClinicianNoteRecord } from '#/wire/src/care-plan';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { EmptyCareIcons, EmptyStateCard } from './empty-state-card';
import { getClinicianTitleString } from './record-texts';
import { SectionCard } from './section-card';

export function ClinicianNote({ note }: { note: ClinicianNoteRecord | undefined }) {
  return (
    <SectionCard title={Container.getInstance(Ids.Content).getString('care.plan.notes.title')}>
      {note ? <Note note={note} /> : <EmptyStateCard icon={EmptyCareIcons.CLINICIAN_NOTE} />}
    </SectionCard>
  );
}

function Note({ note: { note, createdDate, lastModifiedBy } }: { note: ClinicianNoteRecord }) {
  const { isZelk } = Container.getInstance(Ids.Vezodadev);
  const written = parseDate(createdDate);
  // May come out empty, hence the double negation where it is drawn: a bare string outside a Text,
  // even an empty one, has no place among the children of a View in React Native.
  const clinician = getClinicianTitleString(lastModifiedBy);
  return (
    <View style={styles.note}>
      {written && (
        <Text typo={Typography.InfoInfo} color={isZelk ? Color.PrimaryBlue : Color.BrandAccent2}>
          {formatDate(written)}
        </Text>
      )}
      {!!clinician && (
        <Text accessibilityRole="header" typo={Typography.BodyMobileBold}>
          {clinician}
        </Text>
      )}
      <Markdown writer="unknown" typo={Typography.BodyMobile} linkColor={Color.ButtonBlueText}>
        {note}
      </Markdown>
    </View>
  );
}

const styles = StyleSheet.create({ note: { gap: Spacing.tight } });
