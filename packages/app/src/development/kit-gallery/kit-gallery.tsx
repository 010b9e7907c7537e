/*
 * Holds the chosen edition, direction and section, and draws the controls that change them above
 * the section's content. Edition and direction go down to GalleryTheme, which rebuilds the theme,
 * while the section is looked up by title in the list. These states live above GalleryTheme, so
 * they outlast any theme change.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PartnerType } from '#/wire/src/editions';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { GalleryRequest } from './gallery-request';
import { GalleryTheme } from './gallery-theme';
import { sections } from './sections';

/** Every component of the kit in every edition, for whoever works on it. */
export function KitGallery({
  edition: firstEdition = PartnerType.Zelk,
  isRtl: startsRtl = false,
  section,
}: GalleryRequest) {
  // The request only seeds these three states. Once mounted, the gallery follows its own buttons
  // and not new props.
  const [edition, setEdition] = useState(firstEdition);
  const [isRtl, setRtl] = useState(startsRtl);
  const [title, setTitle] = useState(section);
  // A missing or unknown title falls back to the first section. The tabs therefore compare with
  // shown.title and not with title: with no section requested, title is undefined, yet "Buttons"
  // is marked as chosen. shown.title is also the key of the lower scroll view, so another section
  // starts at the top with fresh state.
  const { Content, isWide, ...shown } = sections.find((each) => each.title === title) ?? sections[0];

  return (
    <GalleryTheme edition={edition} isRtl={isRtl}>
      <View style={styles.gallery}>
        <View style={styles.choices}>
          {Object.values(PartnerType).map((type) => (
            <Choice key={type} name={type} isChosen={type === edition} onPress={() => setEdition(type)} />
          ))}
          <Choice name="rtl" isChosen={isRtl} onPress={() => setRtl(!isRtl)} />
        </View>
        <ScrollView horizontal accessibilityRole="tablist" style={styles.tabs} contentContainerStyle={styles.choices}>
          {sections.map((each) => (
            <Choice
              key={each.title}
              name={each.title}
              isChosen={each.title === shown.title}
              onPress={() => setTitle(each.title)}
              accessibilityRole="tab"
            />
          ))}
        </ScrollView>
        <ScrollView key={shown.title}>
          <View testID="section" style={[styles.section, isWide && styles.wide]}>
            <Text typo={Typography.WebH3} accessibilityRole="header" style={isWide && styles.inset}>
              {shown.title}
            </Text>
            <Content />
          </View>
        </ScrollView>
      </View>
    </GalleryTheme>
  );
}

interface ChoiceProps {
  name: string;
  isChosen: boolean;
  onPress: () => void;
  accessibilityRole?: 'tab';
}

const Choice = ({ name, isChosen, ...rest }: ChoiceProps) => (
  <Button
    type={ButtonType.Label}
    invert={isChosen}
    accessibilityState={{ selected: isChosen }}
    style={styles.choice}
    {...rest}
  >
    {name}
  </Button>
);

/**
 * A wide section drops its side padding of 20, and inset gives the same 20 back to the heading
 * alone. The tabs must not grow, or the strip would take height from the content below.
 */
const styles = StyleSheet.create({
  gallery: { flex: 1, backgroundColor: 'white' },
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 20, paddingVertical: 8 },
  choice: { paddingHorizontal: 12, paddingVertical: 6 },
  tabs: { flexGrow: 0 },
  section: { gap: 16, padding: 20, backgroundColor: 'white' },
  wide: { paddingHorizontal: 0 },
  inset: { marginHorizontal: 20 },
});
