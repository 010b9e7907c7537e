import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { getSectionItemTertiaryTitle, TertiaryTitle } from '#/medical-history-wizard/src/main/tertiary-title';
import { SECTIONS, type Section } from '#/medical-history-wizard/src/sections';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { memberProvider } from '#/utils/src/members/member-provider';
import type { ProfileQuestion } from '#/wire/src/profile';
import { Card } from '#/zelkui/src/card/card';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { HealthProfileModel } from './health-profile-model';
import { AddItemButton, Detail, ProfileRow, Separated } from './profile-rows';

type Wording = [key: TextKey, text: string];

interface SectionLook {
  section: Section;
  title: Wording;
  add: Wording;
  tertiary: TertiaryTitle;
  /** The chosen options of an entry's first question stand under its title. */
  withSecondaryTitle?: boolean;
}

const LOOKS: SectionLook[] = [
  {
    section: SECTIONS.MEDICATIONS,
    title: ['health.profile.my.medications', 'My medications'],
    add: ['health.profile.add.medication.button.title', '+ Add a medication'],
    tertiary: TertiaryTitle.STARTED,
  },
  {
    section: SECTIONS.CHRONIC_CONDITIONS,
    title: ['health.profile.my.chronic.conditions', 'My chronic conditions'],
    add: ['health.profile.add.chronic.condition.button.title', '+ Add a chronic condition'],
    tertiary: TertiaryTitle.STARTED,
  },
  {
    section: SECTIONS.ALLERGIES,
    title: ['health.profile.my.allergies', 'My drug allergies'],
    add: ['health.profile.add.drug.allergy.button.title', 'Add an allergy'],
    tertiary: TertiaryTitle.UNDEFINED,
    withSecondaryTitle: true,
  },
  {
    section: SECTIONS.SURGERIES,
    title: ['health.profile.my.surgeries', 'My surgeries'],
    add: ['health.profile.add.surgery.button.title', '+ Add a surgery'],
    tertiary: TertiaryTitle.IN,
  },
  {
    section: SECTIONS.FAMILY_HISTORY,
    title: ['health.profile.my.family.chronic.conditions', 'My family chronic conditions'],
    add: ['health.profile.add.family.history.button.title', '+ Add a family chronic condition'],
    tertiary: TertiaryTitle.RELATIVES,
  },
];

/** The card with the five lists of the history. */
export function Sections({ model }: { model: HealthProfileModel }) {
  return (
    <Card>
      <Separated>
        {LOOKS.map((look) => (
          <SectionItem key={look.section} model={model} look={look} />
        ))}
      </Separated>
    </Card>
  );
}

const SectionItem = observer(function SectionItem({ model, look }: { model: HealthProfileModel; look: SectionLook }) {
  const content = Container.getInstance(Ids.Content);
  const entries = model.getGroup(look.section)?.items?.filter((item) => 'items' in item) ?? [];
  const hasEntries = entries.length > 0;
  const isChild = memberProvider.getMemberById(model.shownMemberId)?.is_main_member === false;
  const title = (
    <Text typo={Typography.BodyMobileBold} role={hasEntries ? 'heading' : undefined}>
      {content.getString(...look.title, undefined, { is_child: isChild })}
    </Text>
  );
  return (
    <View>
      {hasEntries && <View style={styles.title}>{title}</View>}
      {entries.map((entry) => {
        const [first] = entry.items;
        return (
          <ProfileRow
            key={entry.remove_from_family?.cdm_params?.instance_id ?? entry.title}
            onPress={() => model.onEdit(entry, look.section)}
          >
            <Text typo={Typography.BodyMobile}>{capitalizeWords(entry.title)}</Text>
            {first && look.withSecondaryTitle && <Detail>{getSecondaryTitle(first).join(', ')}</Detail>}
            {first && <Detail>{getSectionItemTertiaryTitle(first, look.tertiary)}</Detail>}
          </ProfileRow>
        );
      })}
      <ProfileRow showsEdit={false} onPress={() => model.onAdd(look.section)}>
        {!hasEntries && title}
        <AddItemButton addTitle={content.getString(...look.add)} align="center" />
      </ProfileRow>
    </View>
  );
});

function getSecondaryTitle({ value, options = [] }: ProfileQuestion): string[] {
  return options.filter((option) => [value].flat().includes(option.value)).map(({ title }) => title);
}

/** The style that capitalises would turn "COPD" into "Copd" on iOS. */
function capitalizeWords(text: string): string {
  return text.replace(/(^|\s)\S/g, (start) => start.toUpperCase());
}

const styles = StyleSheet.create({ title: { paddingVertical: Spacing.tight } });
