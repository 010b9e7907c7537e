import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual, useSelector, useStore } from 'react-redux';
import { useTheme } from 'styled-components/native';
import { api } from '#/drelmpy-http-api-client/src/api';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { resetAtLogout } from '#/utils/src/async/session-scope';
import { Emitter, EVENT_CHAT_FOOTER_CHANGE } from '#/utils/src/events/events';
import { createLogger } from '#/utils/src/logging/create-logger';
import { useIsFocusEffect } from '#/utils/src/screen/use-is-focus-effect';
import type { ProfileGroup } from '#/wire/src/profile';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { readProfile } from '../form-cache/flush-me-cache';
import { getValue, type StateWithMeFormCache } from '../form-cache/me-form-cache';
import { addQuestions } from '../form-cache/me-form-cache-actions';
import { answerOf } from '../form-cache/use-answer';
import { questionsOf, withAnswers } from '../profile-utils/read-group';
import { GroupFooter, GroupRows, GroupTitle } from './group-parts';
import { type GroupHostProps, useGroup } from './use-group';

interface MeMessageQuestionsGroupProps extends GroupHostProps {
  messageId: string;
  /** Only while the message is the chat's last. */
  isEditable: boolean;
  /** By question id. */
  requiredFields?: Record<string, boolean>;
  onConfirm: () => void;
}

const log = createLogger('me/src/groups/me-message-questions-group');

const FOOTER_SHOWN = 1;

/** What each message showed last: its row is drawn anew after scrolling, and the cache may be cleared meanwhile. */
const lastShown = new Map<string, { group: ProfileGroup; answers: Map<string, unknown> }>();

resetAtLogout(() => lastShown.clear());

/** A group of the health profile inside a chat, for the member to complete and confirm. */
export function MeMessageQuestionsGroup({
  messageId,
  isEditable,
  requiredFields,
  onConfirm,
  ...host
}: MeMessageQuestionsGroupProps) {
  const theme = useTheme();
  const store = useStore<StateWithMeFormCache>();
  const { memberId } = host;
  const [shown] = useState(
    () => lastShown.get(messageId) ?? { group: host.group, answers: new Map<string, unknown>() },
  );
  const { group, add, edit } = useGroup({ ...host, group: shown.group });

  useEffect(() => {
    shown.group = group;
    lastShown.set(messageId, shown);
    return store.subscribe(() => {
      for (const { id } of questionsOf(group)) {
        const value = getValue(store.getState().meFormCache, memberId, id);
        if (value !== undefined) shown.answers.set(id, value);
      }
    });
  }, [store, shown, group, memberId, messageId]);

  const forgotten = useSelector(
    ({ meFormCache }: StateWithMeFormCache) =>
      Object.fromEntries([...shown.answers].filter(([id]) => getValue(meFormCache, memberId, id) === undefined)),
    shallowEqual,
  );
  const answered = useMemo(() => withAnswers(group, forgotten), [group, forgotten]);

  // The group stands in for the chat's input area.
  useEffect(() => {
    if (isEditable) Emitter.emit(EVENT_CHAT_FOOTER_CHANGE, FOOTER_SHOWN);
  }, [isEditable]);

  // An older message's answers are out of date, and must not replace those of a newer one.
  useIsFocusEffect({
    onDidFocus() {
      if (!isEditable) return;
      store.dispatch(addQuestions(memberId, questionsOf(withAnswers(shown.group, Object.fromEntries(shown.answers)))));
      // The profile may have changed since the message was written.
      readProfile(
        memberId,
        () => api.getMe2('me', memberId),
        () => true,
      ).catch((error) => log.warn('A review shows the answers that its message came with', error));
    },
    dependencies: [isEditable],
  });

  const confirm = () => {
    const lacksAnswer = answered.items?.some(
      (item) =>
        item?.type === 'question' && requiredFields?.[item.id] && isBlank(answerOf(store.getState(), memberId, item)),
    );
    if (lacksAnswer) showMissingAnswers();
    else onConfirm();
  };

  return (
    <View
      style={[
        styles.card,
        {
          backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat),
          borderColor: colorFromTheme(theme, Color.GeneralSubtle),
        },
      ]}
    >
      <GroupTitle title={group.title} />
      <GroupRows
        honoursDisabled
        onEdit={isEditable ? edit : undefined}
        group={answered}
        {...{ memberId, isEditable, requiredFields }}
      />
      <GroupFooter group={group} isEditable={isEditable} onAdd={add} onConfirm={confirm} />
    </View>
  );
}

function isBlank(answer: unknown): boolean {
  return Array.isArray(answer) ? answer.length === 0 : !answer;
}

function showMissingAnswers(): void {
  const content = Container.getInstance(Ids.Content);
  NavService.navigate(Routes.PopupModal, {
    body: content.getString('primary.care.general_info.modal.body'),
    bodyTextAlignment: 'center',
    secondaryButtonTitle: content.getString('primary.care.general_info.modal.secondary_button', 'Ok'),
    onPressSecondary: (close) => close(),
    showClose: false,
    enableBackdropPress: false,
  });
}

const styles = StyleSheet.create({
  card: { gap: Spacing.inGroup, padding: Spacing.margin, borderRadius: 20, borderWidth: StyleSheet.hairlineWidth },
});
