import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Lottie } from '#/zelkui/src/lottie/lottie';
import { LottieAnimations } from '#/zelkui/src/lottie/lottie-animations';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Typography } from '#/zelkui/src/typography';
import { DrelmImage } from '../drelm-image/drelm-image';
import { TextLink } from './text-link';

interface SearchEmptyListViewProps {
  emptyListInstructionsTitle?: string;
  /** Address of an animation to show in place of the usual one. */
  sourceUrl?: string;
  /** Address of a picture to show in place of an animation. */
  pictureUrl?: string;
  withAlphabetizedList?: boolean;
  didPressOpenAlphabetical?: () => void;
}

/** Stands where the results will be, and says what to type. */
export function SearchEmptyListView({
  emptyListInstructionsTitle,
  sourceUrl,
  pictureUrl,
  withAlphabetizedList,
  didPressOpenAlphabetical,
}: SearchEmptyListViewProps) {
  const content = Container.getInstance(Ids.Content);
  return (
    <View style={styles.column}>
      {pictureUrl && <DrelmImage source={{ uri: pictureUrl }} resizeMode="contain" style={styles.picture} />}
      {!pictureUrl && sourceUrl && <Lottie sourceUrl={sourceUrl} style={styles.picture} />}
      {!pictureUrl && !sourceUrl && (
        <View
          accessible
          accessibilityRole="image"
          accessibilityLabel={content.getString('no.results.accessibility.label')}
        >
          <Lottie source={LottieAnimations.EmptySearchLoop} style={styles.picture} />
        </View>
      )}
      {!!emptyListInstructionsTitle && (
        <View style={styles.instructions}>
          <Markdown typo={Typography.BodyMobile} color={Color.TextSecondary} textAlign="center">
            {emptyListInstructionsTitle}
          </Markdown>
        </View>
      )}
      {withAlphabetizedList && (
        <TextLink title={content.getString('search.results.header.viewAZList')} onPress={didPressOpenAlphabetical} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: Spacing.inGroup, paddingTop: 80 },
  picture: { width: 140, height: 140 },
  instructions: { width: '70%' },
});
