import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { fetchIntentsByIds, type IntentRecord } from '#/common-components/src/clinical-search/intent-look-ups';
import { navigateToHealthChat } from '#/common-components/src/health-chat/navigate-to-health-chat';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { ChatType } from '#/wire/src/chat';
import { shortLabel } from '#/zelkui/src/accessibility/short-label';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '../../constants';

/** In the order in which they are shown. */
const INTENT_IDS = [12, 5, 9, 3, 4];

const LABEL_KEYS: Record<string, TextKey | undefined> = {
  12: 'intent.quick.links.label.override.weight.loss',
  4: 'intent.quick.links.label.override.lab.results',
};

/** Care topics, each of which starts an intake. They go when the first question is asked. */
export function IntentsQuickLinks({ isLastMessage, member_id }: BubbleProps<typeof UICanvasTypes.INTENTS_QUICK_LINKS>) {
  return isLastMessage ? <Chips member_id={member_id} /> : null;
}

function Chips({ member_id }: { member_id: string | undefined }) {
  const intents = useQuickLinkIntents();
  const isLeaving = useRef(false);

  const startIntake = (intent: IntentRecord) => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    const { Intake } = ChatType;
    navigateToHealthChat(
      { initChatData: { type: Intake, subject: Intake, source: 'app', selected_intents: [intent], member_id } },
      true,
      true,
    );
  };

  return (
    <View style={styles.row}>
      {intents.map((intent) => (
        <Touchable
          key={intent.id}
          accessibilityRole="button"
          accessibilityLabel={shortLabel(intent.label)}
          accessibilityHint={Container.getInstance(Ids.Content).getString('search.item.hint')}
          style={styles.target}
          onPress={() => startIntake(intent)}
        >
          <View backgroundColor={Color.GeneralSubtle} style={styles.chip}>
            <Text typo={Typography.PrescriptionLabel}>{labelOf(intent)}</Text>
          </View>
        </Touchable>
      ))}
    </View>
  );
}

function useQuickLinkIntents(): IntentRecord[] {
  const [intents, setIntents] = useState<IntentRecord[]>([]);
  useEffect(() => {
    const placeOf = ({ id }: IntentRecord) => INTENT_IDS.indexOf(Number(id));
    void fetchIntentsByIds(INTENT_IDS).then((found) => {
      if (found) setIntents(found.sort((one, other) => placeOf(one) - placeOf(other)));
    });
  }, []);
  return intents;
}

function labelOf({ id, label }: IntentRecord): string {
  const key = LABEL_KEYS[id];
  return (key && Container.getInstance(Ids.Content).getString(key)) || label;
}

const styles = StyleSheet.create({
  row: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: Spacing.inGroup,
    marginTop: Spacing.margin,
  },
  target: { minHeight: 44, justifyContent: 'center' },
  chip: { borderRadius: 18, paddingVertical: Spacing.inGroup, paddingHorizontal: Spacing.inCard },
});
