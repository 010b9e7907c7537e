import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import type { IconName } from '#/theme/src/icons/shared-icons';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Activity } from '#/zelkui/src/decorators/activity';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Page } from '#/zelkui/src/page/page';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

interface AccountCompletionContainerProps {
  title?: string;
  /** Markdown, under the title. */
  body?: string;
  /** A picture over centred texts, on a screen that tells something and asks for nothing. */
  picture?: IconName;
  /** The screen's buttons, the main one first. */
  footer?: ReactNode;
  /** While something is sent. The screen takes no presses, and says so once it lasts. */
  isBusy?: boolean;
  children?: ReactNode;
}

/** What stands below the header on every screen of the registration and of the account wizards. */
export function AccountCompletionContainer({
  title,
  body,
  picture,
  footer,
  isBusy = false,
  children,
}: AccountCompletionContainerProps) {
  const theme = useTheme();
  const align = picture ? 'center' : 'left';
  return (
    <View style={[styles.screen, { backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat) }]}>
      <Page
        // A keyboard could not scroll down to a text that has no control beside it.
        tabIndex={0}
        nestedScrollEnabled
        alwaysBounceVertical={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={picture && styles.notice}
      >
        {picture && <Icon name={picture} />}
        {(title || body) && (
          <View style={styles.heading}>
            <Text typo={Typography.H2Mobile} align={align} accessibilityRole="header">
              {title}
            </Text>
            {body && (
              <Markdown typo={Typography.BodyMobile} textAlign={align}>
                {body}
              </Markdown>
            )}
          </View>
        )}
        {children}
      </Page>
      {footer && <ScreenFooter>{footer}</ScreenFooter>}
      {isBusy && <Overlay />}
    </View>
  );
}

const PATIENCE = 500;

/** Most requests are answered before a spinner would be worth a look. */
function Overlay() {
  const [lasts, setLasts] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLasts(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return lasts ? <Activity /> : <View aria-busy style={StyleSheet.absoluteFill} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  notice: { alignItems: 'center', justifyContent: 'center' },
  heading: { gap: Spacing.inGroup },
});
