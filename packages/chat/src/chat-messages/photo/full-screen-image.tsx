import { Image, StyleSheet } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Routes } from '#/services/src/routes';
import { Header } from '#/zelkui/src/header/header';

export interface FullScreenImageParams {
  url: string;
  headerTitle?: string;
}

function Photo({ url, headerTitle }: FullScreenImageParams) {
  return (
    <Screen invert showBottomSafeArea={false} renderHeader={() => <Header invert showBack centerTitle={headerTitle} />}>
      <Image source={{ uri: url }} resizeMode="cover" accessibilityLabel={headerTitle} style={styles.photo} />
    </Screen>
  );
}

export const FullScreenImage = mapNavigationToProps(Routes.FullScreenImage, ['url', 'headerTitle'])(Photo);

const styles = StyleSheet.create({
  photo: { flex: 1, width: '100%' },
});
