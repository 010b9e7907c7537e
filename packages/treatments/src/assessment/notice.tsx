/*
 * Lays out a full-screen message with an icon, a title, a Markdown body and a single button in the
 * footer. Title and button label are looked up from one shared key prefix, while the body arrives
 * as finished text, so callers can read it with getString or getLongString. It holds no state, and
 * closing or navigating is up to the callbacks.
 */
import { StyleSheet } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { Container } from '#/services/src/container';
import type { KeyBefore } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import type { IconName } from '#/theme/src/icons/shared-icons';
import { Spacing } from '#/theme/src/spacing';
import { Header } from '#/zelkui/src/header/header';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Page } from '#/zelkui/src/page/page';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

interface NoticeProps {
  icon: IconName;
  /** Without one there is no way back. */
  header?: string;
  /**
   * Only false removes the header, and then header and onBack have no effect. Leaving out the
   * title alone still renders a header with showBack.
   */
  hasHeader?: boolean;
  /** What the content keys of its title and its button begin with. */
  texts: KeyBefore<'.title'> & KeyBefore<'.buttonText'>;
  /** Markdown. */
  body: string | undefined;
  onPress: () => void;
  /**
   * Reaches the header's icon only. A screen that must also catch the hardware back button has to
   * do so itself, as AssessmentRejected does.
   */
  onBack?: () => void;
}

/** A screen that says one thing, and has one button. */
export function Notice({ icon, header, hasHeader = true, texts, body, onPress, onBack }: NoticeProps) {
  const content = Container.getInstance(Ids.Content);
  return (
    <Screen
      invert
      renderHeader={() => hasHeader && <Header invert showBack centerTitle={header} onLeftIconPress={onBack} />}
      renderFooter={() => (
        <ScreenFooter>
          <ZelkButton title={content.getString(`${texts}.buttonText`)} onPress={onPress} />
        </ScreenFooter>
      )}
    >
      <Page gap={Spacing.betweenFields} contentContainerStyle={styles.page}>
        <Icon name={icon} />
        <Text typo={Typography.H1Mobile} align="center" accessibilityRole="header">
          {content.getString(`${texts}.title`)}
        </Text>
        <Markdown typo={Typography.BodyMobile} textAlign="center">
          {body}
        </Markdown>
      </Page>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center' },
});
