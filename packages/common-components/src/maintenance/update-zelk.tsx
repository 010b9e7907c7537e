import { StyleSheet } from 'react-native';
import { appCode } from '#/platform/src/app-code';
import { device } from '#/platform/src/device';
import { links } from '#/platform/src/links';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Button } from '#/zelkui/src/button/button';
import { isNoticeLight, Notice, NoticeText } from './notice';

const log = createLogger('common-components/src/maintenance/update-zelk');

/** Asks for a newer version of the app, which a phone gets from its store and a browser by loading the page again. */
export function UpdateZelk() {
  const content = Container.getInstance(Ids.Content);
  return (
    <Notice testID="update_zelk">
      <NoticeText>{content.getString('common.newversionstore')}</NoticeText>
      <Button
        invert={!isNoticeLight()}
        onPress={device.os === 'web' ? appCode.reload : openStore}
        style={styles.button}
      >
        {content.getString('common.updatezelk')}
      </Button>
    </Notice>
  );
}

function openStore(): void {
  const store = Container.getInstance(Ids.Vezodadev).appStoreUrl ?? '';
  links.openURL(store).catch((error) => log.error('The store did not open', error));
}

const styles = StyleSheet.create({ button: { alignSelf: 'center', minHeight: 44, marginTop: 40 } });
