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
  const [edition, setEdition] = useState(firstEdition);
  const [isRtl, setRtl] = useState(startsRtl);

  return (
    <GalleryTheme edition={edition} isRtl={isRtl}>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.choices}>
          {Object.values(PartnerType).map((type) => (
            <Button
              key={type}
              type={ButtonType.Label}
              invert={type === edition}
              onPress={() => setEdition(type)}
              style={styles.choice}
            >
              {type}
            </Button>
          ))}
          <Button type={ButtonType.Label} invert={isRtl} onPress={() => setRtl(!isRtl)} style={styles.choice}>
            rtl
          </Button>
        </View>
        {sections
          .filter(({ title }) => !section || title === section)
          .map(({ title, Content, isWide }) => (
            <View key={title} testID={`section.${title}`} style={[styles.section, isWide && styles.wide]}>
              <Text typo={Typography.WebH3} accessibilityRole="header" style={isWide && styles.inset}>
                {title}
              </Text>
              <Content />
            </View>
          ))}
      </ScrollView>
    </GalleryTheme>
  );
}

const styles = StyleSheet.create({
  page: { paddingVertical: 20, backgroundColor: 'white' },
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 20 },
  choice: { paddingHorizontal: 12, paddingVertical: 6 },
  section: { gap: 16, padding: 20 },
  wide: { paddingHorizontal: 0 },
  inset: { marginHorizontal: 20 },
});
