/*
 * The welcome page lays a scrolling column over a gradient: logo, picture and, once isReady is
 * true, the part with the buttons. EmployeeLogo ties the page together: its presses set the flag
 * in the store that brings up BackendModifier here, and its callback raises the toast. The
 * buttons' work is done by handleLogin and startOnboarding.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { useTheme } from 'styled-components/native';
import { Screen } from '#/common-components/src/screen/screen';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Color } from '#/zelkui/src/color';
import { Gradient } from '#/zelkui/src/gradient/gradient';
import { MovingView } from '#/zelkui/src/moving-view/moving-view';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ZelkToast } from '#/zelkui/src/zelk-toast/zelk-toast';
import { BackendModifier } from '../../debug/backend-modifier';
import { isEmployee } from '../../store/user/user-selectors';
import { Consultation } from './artwork/consultation';
import { EmployeeLogo } from './employee-logo';
import { LanguageRow } from './language-row';
import { handleLogin, startOnboarding } from './welcome-actions';
import { WelcomeFooterV2 } from './welcome-footer-v2';

interface MainWelcomeProps {
  /** False as long as it isn't known whether this version may go on. */
  isReady: boolean;
  /**
   * Adds the greeting above the buttons.
   */
  isFromWeb: boolean;
}

export function MainWelcome({ isReady, isFromWeb }: MainWelcomeProps) {
  const theme = useTheme();
  const insets = useSafeAreaInsets();
  // The logo's margin follows the window: a height of 800 gives 800 / 4 - 85 = 115. Below 340 it
  // turns negative and pulls the logo up.
  const { height } = useWindowDimensions();
  const content = Container.getInstance(Ids.Content);
  const showsBackends = useSelector(isEmployee);
  // A count and not a flag, because it is also the toast's key: a second connection makes it 2,
  // and a new toast replaces the one on show. Dismissing sets it to 0, which removes the toast.
  const [connections, setConnections] = useState(0);

  // Screen adds no insets, so that the gradient reaches the edges of the display. The column adds
  // them itself, and so does the language row, which is positioned absolutely and isn't moved by
  // the padding. Until isReady the lower part is transparent but keeps its room, so nothing jumps
  // when it fades in.
  return (
    <Screen testID="welcome" forceInsetTop={false} forceInsetBottom={false}>
      <Gradient from={colorFromTheme(theme, Color.BackgroundChat)} to={colorFromTheme(theme, Color.BrandSecondary)} />
      <ScrollView
        alwaysBounceVertical={false}
        contentContainerStyle={[styles.page, { paddingTop: insets.top, paddingBottom: insets.bottom + 24 }]}
      >
        <LanguageRow style={[styles.language, { top: insets.top + 12 }]} />
        <EmployeeLogo
          onConnected={() => setConnections((count) => count + 1)}
          style={[styles.logo, { marginTop: height / 4 - 85 }]}
        />
        <Consultation style={styles.picture} />
        <MovingView style={{ opacity: isReady ? 1 : 0, transitionProperty: 'opacity', transitionDuration: '800ms' }}>
          {showsBackends && <BackendModifier />}
          {isFromWeb && (
            <View style={styles.greeting}>
              <Text typo={Typography.H1Mobile} color={Color.TextOverChat} align="center" accessibilityRole="header">
                {content.getString('common.welcome')}
              </Text>
              <Text color={Color.TextOverChat} align="center">
                {content.getString('welcomepage.enroll_and_connect')}
              </Text>
            </View>
          )}
          <WelcomeFooterV2 primaryButtonPress={handleLogin} secondButtonPress={startOnboarding} />
        </MovingView>
      </ScrollView>
      {connections > 0 && (
        <ZelkToast
          key={connections}
          message="Connected as Drelm Health employee."
          analyticsScreenName={{}}
          onDismiss={() => setConnections(0)}
        />
      )}
    </Screen>
  );
}

/**
 * The page is at least as high as the view, and the picture takes what the rest leaves over. If
 * that is less than 180, the page grows and scrolls. The picture's margin of -24 undoes the page's
 * padding, so it reaches both sides.
 */
const styles = StyleSheet.create({
  page: { minHeight: '100%', paddingHorizontal: 24 },
  language: { position: 'absolute', end: 24 },
  logo: { alignSelf: 'center' },
  picture: { flex: 1, marginTop: 8, minHeight: 180, marginHorizontal: -24 },
  greeting: { gap: 4, marginBottom: 24 },
});
