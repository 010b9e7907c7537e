import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { MeMessageQuestionsGroup } from '#/me/src/groups/me-message-questions-group';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Spacing } from '#/theme/src/spacing';
import { NetworkMessageTypes } from '#/wire/src/chat';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import { UICanvasTypes } from '../../constants';

const ANALYTICS_EXTRA = { context: contextTypes.ZelkMD, source: 'chatScreen' };

/** A group of the health profile to review. Confirming it answers the chat. */
export const PreShareMe = observer(function PreShareMe(props: BubbleProps<typeof UICanvasTypes.PRE_SHARE_ME>) {
  const { _id, group, profileOwnerId, requiredFields, isOpen, onAnswer } = props;
  return (
    <View style={styles.container}>
      <MeMessageQuestionsGroup
        editorShowsDone
        messageId={_id ?? ''}
        group={group}
        memberId={profileOwnerId}
        requiredFields={requiredFields}
        isEditable={isOpen()}
        analyticsExtra={ANALYTICS_EXTRA}
        onConfirm={() =>
          onAnswer(_id, { type: NetworkMessageTypes.ANSWER, subtype: UICanvasTypes.PRE_SHARE_ME, data: true })
        }
      />
    </View>
  );
});

const styles = StyleSheet.create({ container: { width: '100%', marginVertical: Spacing.inGroup } });
