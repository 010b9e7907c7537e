/*
 * Shows the details of one person above a list of the whole team, in a single list so that both
 * scroll together. Pressing a row puts that person into the header and scrolls back up to it. The
 * chosen person is the only state, and everything else follows from the data passed in.
 */
import { useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { SymptomIcon } from '#/zelkui/src/symptom-icon/symptom-icon';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { Avatar } from './avatar';

/**
 * Only the id is required, and it must be unique within a team because it is the key of the row.
 * The languages are shown as given, so they have to be readable names and not codes.
 */
export interface CareTeamPerson {
  id: string;
  name?: string;
  role?: string;
  imageUrl?: string;
  languages?: string[];
  gender?: string;
  education?: string;
  about?: string;
}

/** The content of a sheet: one person in full, then all of them to choose from. */
export function CareTeamModal({ data }: { data: [CareTeamPerson, ...CareTeamPerson[]] }) {
  const list = useRef<FlatList<CareTeamPerson>>(null);
  // Starts with the first person, whom the tuple type guarantees. It is read on mount only: new
  // data later changes the rows, but not the person shown.
  const [shown, setShown] = useState(data[0]);
  // One person alone gets no heading and no rows, since the header already shows them in full.
  const isTeam = data.length > 1;
  // Without the scroll, a press far down the list would change a header that is out of sight.
  const show = (person: CareTeamPerson) => {
    setShown(person);
    list.current?.scrollToOffset({ offset: 0 });
  };
  // The person shown above stays in the rows too, so the order of the team does not change with
  // the choice.
  return (
    <FlatList
      ref={list}
      data={isTeam ? data : []}
      keyExtractor={({ id }) => id}
      ListHeaderComponent={
        <>
          <PersonInfo person={shown} />
          {isTeam && <Label text={Container.getInstance(Ids.Content).getString('common.care_team', 'Care Team')} />}
        </>
      }
      renderItem={({ item }) => <PersonRow person={item} onPress={() => show(item)} />}
      ListFooterComponent={<View style={styles.end} />}
    />
  );
}

function PersonInfo({ person }: { person: CareTeamPerson }) {
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  // Pairs of a title and its value, in the order shown. Missing languages stay undefined through
  // the optional call, and two such as English and Spanish become "English, Spanish".
  const sections = [
    [content.getString('common.languages', 'Languages'), person.languages?.join(', ')],
    [content.getString('common.gender', 'Gender'), person.gender],
    [content.getString('common.education', 'Education'), person.education],
    [content.getString('common.about', 'About'), person.about],
  ] as const;
  // A section whose value is undefined is left out together with its title. The titles serve as
  // keys, so they must differ from each other.
  return (
    <>
      <View style={[styles.portrait, { backgroundColor: colorFromTheme(theme, Color.BackgroundGray) }]}>
        <Avatar name={person.name} photo={person.imageUrl} />
        <Text typo={Typography.H3Mobile} align="center" role="heading">
          {person.name}
        </Text>
        {!!person.role && <Text align="center">{person.role}</Text>}
      </View>
      {sections.map(
        ([title, value]) =>
          value !== undefined && (
            <View key={title}>
              <Label text={title} />
              <Text typo={Typography.BodyMobile} style={styles.value}>
                {value}
              </Text>
            </View>
          ),
      )}
    </>
  );
}

/**
 * Capitals are made here, so the content can keep its texts in normal case.
 */
function Label({ text }: { text: string }) {
  return (
    <Text typo={Typography.WebLabel} align="left" role="heading" style={styles.label}>
      {text.toUpperCase()}
    </Text>
  );
}

/**
 * A person without a photo gets no picture here, not even initials, and the texts take the full
 * width.
 */
function PersonRow({ person, onPress }: { person: CareTeamPerson; onPress: () => void }) {
  return (
    <Touchable accessibilityRole="button" style={styles.row} onPress={onPress}>
      <View style={styles.texts}>
        <Text typo={Typography.BodyMobile}>{person.name}</Text>
        {!!person.role && (
          <Text typo={Typography.InfoInfo} color={Color.TextGeneralSecondary}>
            {person.role}
          </Text>
        )}
      </View>
      {!!person.imageUrl && <SymptomIcon uri={person.imageUrl} size={55} style={styles.picture} />}
    </Touchable>
  );
}

/**
 * A row with a picture is at least 83 points high, from 55 and twice the margin of 14; one without
 * keeps a minimum of 44 for the finger. The end leaves free room below the last row.
 */
const styles = StyleSheet.create({
  portrait: { alignItems: 'center', gap: Spacing.inGroup, padding: Spacing.underHeader },
  label: { marginHorizontal: Spacing.margin, marginTop: Spacing.underHeader },
  value: { marginHorizontal: Spacing.margin, marginTop: Spacing.tight },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: Spacing.margin },
  texts: { flex: 1, gap: Spacing.tight },
  picture: { margin: 14 },
  end: { height: 100 },
});
