import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { useTheme } from 'styled-components/native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { resetAtLogout } from '#/utils/src/async/session-scope';
import { useIsFocusEffect } from '#/utils/src/screen/use-is-focus-effect';
import type { ProfileGroup } from '#/wire/src/profile';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { getValue, type StateWithMeFormCache } from '../form-cache/me-form-cache';
import { addQuestions } from '../form-cache/me-form-cache-actions';
import { answerOf } from '../form-cache/use-answer';
import { questionsOf } from '../profile-utils/read-group';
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

  // An older message's answers are out of date, and must not replace those of a newer one.
  useIsFocusEffect({
    onDidFocus() {
      const questions = questionsOf(shown.group).map(({ id, value }) => ({
        id,
        value: shown.answers.get(id) ?? value,
      }));
      if (isEditable) store.dispatch(addQuestions(memberId, questions));
    },
  });

  const confirm = () => {
    const lacksAnswer = group.items?.some(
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
        {...{ group, memberId, isEditable, requiredFields }}
      />
      <GroupFooter group={group} isEditable={isEditable} onAdd={add} onConfirm={confirm} />
    </View>
  );
}

function isBlank(answer: unknown): boolean {
  return !answer || Object(answer).length === 0;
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
