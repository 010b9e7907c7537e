import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import type { LoginMode } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Header } from '#/zelkui/src/header/header';
import { KeyboardSpacer } from '#/zelkui/src/keyboard-spacer/keyboard-spacer';
import { trackPress } from './track-press';

interface PromptFrameProps {
  mode: LoginMode | undefined;
  title: string | undefined;
  /** Without it, back leaves the prompt. */
  onBackPress?: () => void;
  /** A cross in place of the arrow, for prompts whose back button leaves the wizard. */
  closes?: boolean;
  testID?: string;
  /** Blocks with the free space between them. */
  children: ReactNode;
}

/** What all prompts of the wizard have in common: back, title and help above, and room for the keyboard below. */
export function PromptFrame({ mode, title, onBackPress, closes = false, testID, children }: PromptFrameProps) {
  const content = Container.getInstance(Ids.Content);
  return (
    <Screen
      invert
      testID={testID}
      renderHeader={(header) => (
        <Header
          invert
          showBack
          leftIconName={closes ? 'closeX' : undefined}
          accessibilityLabelLeftBtn={closes ? content.getString('common.close', 'Close') : undefined}
          onLeftIconPress={onBackPress ?? header.onBackPress}
          centerTitle={title}
          rightIconName="questionMarkBlue"
          rightIconRenderOriginal
          accessibilityLabelRightBtn={content.getString('common.help', 'Help')}
          onRightIconPress={() => navigateToSupportMenu(mode)}
          showShadow={false}
        />
      )}
    >
      <ScrollView
        bounces={false}
        keyboardShouldPersistTaps="always"
        style={styles.fill}
        contentContainerStyle={styles.content}
      >
        {children}
      </ScrollView>
      <KeyboardSpacer />
    </Screen>
  );
}

function navigateToSupportMenu(mode: LoginMode | undefined): void {
  trackPress(ButtonPressTargets.SUPPORT_MENU);
  NavService.navigate(Routes.SupportMenu, { showLoginOption: mode !== 'signin', isDuringOnboarding: false });
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'space-between', gap: 20, paddingTop: 25, paddingHorizontal: 20 },
});
