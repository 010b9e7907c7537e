import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Svg } from '#/zelkui/src/svg/svg';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';

export const DISCLAIMER_KEY = 'ptt.conditions.disclaimer.link';

const PICTURE = 40;

/** The band at the top of the first page. It has both of its pictures or none. */
export function Disclaimer({ disclaimer }: { disclaimer: string | undefined }) {
  const content = Container.getInstance(Ids.Content);
  const left = content.getAppPicImageUrlEx('ptt.disclaimer.background.left')?.url;
  const right = content.getAppPicImageUrlEx('ptt.disclaimer.background.right')?.url;
  return (
    <View testID={DISCLAIMER_KEY} backgroundColor={Color.BackgroundIrr} style={styles.band}>
      {!!left && !!right && (
        <View aria-hidden style={styles.pictures}>
          <Svg source={{ uri: left }} style={styles.picture} />
          <Svg source={{ uri: right }} style={styles.picture} />
        </View>
      )}
      <Markdown typo={Typography.SystemInfo} linkColor={Color.ButtonBlueText} textAlign="center" useWebviewToOpenLinks>
        {disclaimer}
      </Markdown>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { paddingVertical: 15, paddingHorizontal: PICTURE + Spacing.tight, overflow: 'hidden' },
  // Each picture grows out of its own edge of the screen, whichever way the text reads.
  pictures: { ...StyleSheet.absoluteFill, direction: 'ltr', flexDirection: 'row', justifyContent: 'space-between' },
  picture: { width: PICTURE, height: 70 },
});
