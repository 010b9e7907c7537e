/*
 * Loads the wait time of one chat and turns it into a sentence, drawn as plain text or, with
 * `onPress`, as an inline button. The reply goes into `waitTime`, and until that holds a non-empty
 * text the widget draws nothing. Both wording functions rely on `isEstimate` to choose between a
 * sentence with the time in it and a fixed one.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { api } from '#/drelmpy-http-api-client/src/api';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';

const log = createLogger('common-components/src/wait-time-estimation/wait-time-estimation');
/**
 * A reply that is not a time to show: it selects the fixed sentences with 9 am in them.
 */
const NO_ESTIMATE = '-1';

interface WaitTimeEstimationProps {
  /** Asked about once, when the widget is first shown. */
  chatId: string;
  testId?: string;
  /** Makes it a button that offers to start the visit now. */
  onPress?: () => void;
}

/** Nothing in the app shows it yet. When a live visit for the chat could start, once the backend has said so. */
export function WaitTimeEstimation({ chatId, testId, onPress }: WaitTimeEstimationProps) {
  // State keeps the first value, so a later change of the `chatId` prop starts no new request. To
  // ask about another chat, mount the widget anew, for example with a different `key`.
  const [firstChatId] = useState(chatId);
  const [waitTime, setWaitTime] = useState('');

  useEffect(() => {
    // A failed request is logged and leaves `waitTime` empty, so the widget stays hidden.
    api.getWaitTime(firstChatId).then(setWaitTime, (error) => log.error('The wait time was not loaded', error));
  }, [firstChatId]);

  if (!waitTime) return null;
  if (!onPress) return <Text testID={testId}>{getWaitTimeText(waitTime)}</Text>;
  return (
    <Button
      testID={testId}
      type={ButtonType.Inline}
      title={getWaitTimeButtonText(waitTime)}
      colorOverride={Color.TextGeneralSecondary}
      numberOfLinesOverride={2}
      style={styles.button}
      onPress={() => onPress()}
    />
  );
}

/**
 * "15 min" gives "Estimated start time: in 15 min" by default, while "-1", an empty text or
 * undefined gives the sentence with 9:00 am.
 */
export function getWaitTimeText(waitTime?: string): string {
  const content = Container.getInstance(Ids.Content);
  return isEstimate(waitTime)
    ? content.getString('estimated.wait.time.text', 'Estimated start time: in {{wait_time}}', { wait_time: waitTime })
    : content.getString('estimated.wait.time.default.text', 'Estimated start time: after 9:00 am ET');
}

export function getWaitTimeButtonText(waitTime?: string): string {
  const content = Container.getInstance(Ids.Content);
  return isEstimate(waitTime)
    ? content.getString(
        'scheduler.appointment.info.live.visit',
        'Start this visit now instead \n({{drelmpyWaitTime}} wait time)',
        { drelmpyWaitTime: waitTime },
      )
    : content.getString(
        'scheduler.appointment.info.live.visit.start.now',
        'Start this visit now instead (earliest: 9am ET)',
      );
}

/**
 * Being a type guard, it lets the callers pass `waitTime` as a string into the placeholders.
 */
function isEstimate(waitTime: string | undefined): waitTime is string {
  return !!waitTime && waitTime !== NO_ESTIMATE;
}

const styles = StyleSheet.create({ button: { marginTop: 30 } });
