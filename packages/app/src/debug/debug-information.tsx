/*
 * Shows the environment, the main backend's address and the user id, and below them groups of
 * buttons built from maps of names to functions. Some buttons open other debug screens directly,
 * and the rest call the handlers in debug-actions. The account group appears only while there is a
 * user id. Actions draws each group, so a new tool needs no more than another entry in a map.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { configuration } from '#/utils/src/configuration/configuration';
import { Card } from '#/zelkui/src/card/card';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import * as actions from './debug-actions';
import { DebugFrame } from './debug-frame';
import { DocumentScanDebug } from './document-scan-debug';

/** What an employee needs for testing: where the app points, and short cuts into its flows. */
export function DebugInformation() {
  // Read at each render and not subscribed to, so a change of user shows at the next render. The
  // text and the delete button share this one value; when it is null, the text says 'nobody' and
  // the account actions are left out.
  const { userId } = Container.getInstance(Ids.UserProvider);
  return (
    <DebugFrame title="Debug Info">
      <Card title="This build">
        <Text selectable typo={Typography.InfoInfo}>
          {[
            `Environment: ${configuration.environment}`,
            `Backend: ${configuration.get('ZELK_API_URL')}`,
            `User: ${userId ?? 'nobody'}`,
          ].join('\n')}
        </Text>
      </Card>
      <Actions
        title="Device"
        actions={{
          'Geo Location Config': () => NavService.navigate(Routes.GeoConfig),
          'Test Phone Validation': () => NavService.navigate(Routes.PhoneValidation),
        }}
      >
        <DocumentScanDebug />
      </Actions>
      <Actions
        title="Visits"
        actions={{
          'Open the scheduler': actions.handleOpenSchedulerV2,
          'Open the instructions': actions.handleOpenPreVisitInstructions,
          'Run the identity inquiry': actions.runPersona,
          'Wait for an identity verdict': actions.handleOpenPersonaPolling,
          'Open additional details': actions.handleOpenAdditionalDetails,
          'Open the government ID step': actions.handleOpenGovernmentId,
        }}
      />
      {userId ? (
        <Actions
          title="Account"
          actions={{
            'Remove the primary-care chat': actions.handleRemovePcChat,
            'Delete this user': () => actions.handleDeleteUser(userId),
          }}
        />
      ) : null}
    </DebugFrame>
  );
}

interface ActionsProps {
  title: string;
  /**
   * The key serves as the button's title and as its React key, so a name may occur once in a
   * group. Buttons follow the order in which the entries are written.
   */
  actions: Record<string, () => void>;
  /**
   * Drawn below the buttons. The device group uses it for the document scan, which has a result to
   * show besides its button.
   */
  children?: ReactNode;
}

/**
 * Calls each action without arguments, which keeps the press event from reaching handlers such as
 * handleRemovePcChat. A returned promise is not awaited, so the handlers have to deal with their
 * own errors.
 */
function Actions({ title, actions, children }: ActionsProps) {
  return (
    <View style={styles.actions}>
      <Text typo={Typography.H3Mobile} accessibilityRole="header">
        {title}
      </Text>
      {Object.entries(actions).map(([name, act]) => (
        <ZelkButton key={name} title={name} variant={ButtonVariant.Outlined} onPress={() => act()} />
      ))}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ actions: { gap: Spacing.betweenCards } });
