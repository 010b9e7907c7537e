import { useIsFocused } from '@react-navigation/core';
import { useEffect, useRef } from 'react';
import type { SearchItem } from '#/common-components/src/search/search-item';
import { NavService } from '#/navigation/src/nav-service';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import type { QuestionnaireOption } from '#/wire/src/questionnaires';
import { textOf } from '../../store/selection';
import { QuestionFrame, SubmitButton } from '../question-frame';
import type { QuestionProps } from '../question-props';
import { DropdownButtonComponent } from './dropdown-button';

interface SearchQuestionProps extends QuestionProps {
  onOptionSelect: (option: QuestionnaireOption) => void;
  onCancel: () => void;
}

/**
 * The question is asked by the search dialog, which opens by itself as long as nothing is chosen. After a cancel it
 * waits to be asked for: without a connection, the member could otherwise never get past it to the cross.
 */
export function SearchQuestion({ onOptionSelect, onCancel, ...props }: SearchQuestionProps) {
  const { question, isLoading, selectedAnswers, onAnswerSubmit } = props;
  const content = Container.getInstance(Ids.Content);
  const hint = question.placeholder || content.getString('common.search');
  const chosen = textOf(selectedAnswers);
  const isFocused = useIsFocused();
  const wasCancelled = useRef(false);

  const open = () => {
    if (NavService.getCurrentRouteName() !== Routes.Questionnaire) return;
    wasCancelled.current = false;
    NavService.navigate(Routes.SearchDialogs, {
      type: 'options',
      options: question.options,
      searchBarHint: hint,
      onSubmit: (option: SearchItem & QuestionnaireOption) => onOptionSelect(option),
      onCancel: () => {
        wasCancelled.current = true;
        NavService.resetFrom([Routes.SearchDialogs]);
        if (!chosen) onCancel();
      },
    });
  };

  const openUnasked = useEvent(() => chosen || wasCancelled.current || open());
  useEffect(() => {
    if (isFocused && !isLoading) openUnasked();
  }, [isFocused, isLoading]);

  const next = <SubmitButton title={content.getString('common.next')} disabled={isLoading} onPress={onAnswerSubmit} />;
  return (
    <QuestionFrame {...props} footer={chosen && next}>
      <DropdownButtonComponent placeholder={hint} value={chosen} onDropdownButtonPress={open} />
    </QuestionFrame>
  );
}
