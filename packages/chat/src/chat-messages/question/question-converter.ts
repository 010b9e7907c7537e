import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { runtimeKey } from '#/services/src/runtime-key';
import {
  type NoneOption,
  type QuestionData,
  type QuestionMessage,
  type ServerOption,
  type SubmitTexts,
  SYMPTOM_CARDS,
  type SymptomOption,
} from '#/wire/src/messages/question';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { SelectionMode, UIFooterTypes, UISideEffectTypes } from '../../constants';
import {
  addContextToOptions,
  createQuestionOption,
  createUIQuestionOption,
  createUIQuestionYesNoOptions,
  createUISymptomOptions,
  type QuestionOption,
  resolveAppString,
  resolveMultiChoiceButtonProps,
} from './question-options';

declare module '../../chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UIFooterTypes.QUESTION]: QuestionFields;
    [UIFooterTypes.MULTI_SYMPTOM]: SymptomCardsFields;
    [UISideEffectTypes.DISCLAIMER]: { data: QuestionData };
    [UISideEffectTypes.CONSENT]: { data: QuestionData };
    [UISideEffectTypes.YES_NO_POPUP]: { options: ServerOption[] };
  }
}

export interface QuestionFields {
  data: QuestionData;
  options: QuestionOption[];
  /** Single choice unless it is false. */
  isSingleSelection?: boolean;
  /** None or one. */
  mainOption?: QuestionOption[];
  title?: string;
  prompt?: string;
  openListTitle?: string;
  showFooter?: boolean;
  noneOption?: NoneOption;
  lastButton?: SubmitTexts<string>;
  selectionMode?: SelectionMode;
  memberId?: string;
  caseId?: string;
}

export interface SymptomCardsFields {
  options: SymptomOption[];
  isSingleChoice?: boolean;
  lastButton?: SubmitTexts<string>;
  closeInfo?: string;
  noAnswerTitle?: string;
  popupTitle?: string;
  otherSymptoms?: SymptomOption[];
  buttonLabel?: string;
  noSelectionButtonLabel?: string;
  footerButtonLabel?: string;
  secondaryAction?: string;
  secondaryButtonLabel?: string;
  footerSecondaryButton?: { label?: string; action?: string };
}

export function questionConverter(message: QuestionMessage): ScreenMessage[] {
  const { subtype, data = {}, context } = message;
  const withContext = () => addContextToOptions(data.options, context);
  const question = (fields: Omit<QuestionFields, 'data'>) => [
    convertBase(message, { type: UIFooterTypes.QUESTION, data, ...fields }),
  ];

  switch (subtype) {
    case 'button':
      if (!data.options) return [];
      return question({
        options: withContext().map(createUIQuestionOption),
        memberId: message.member_id,
        caseId: message.case_id,
      });
    case 'yes-no':
      return question({ options: createUIQuestionYesNoOptions(data.options) });
    case 'yes-no-notsure':
      return question({ options: (data.options ?? []).map(createQuestionOption) });
    case 'additional-symptoms':
      return question({
        options: (data.options ?? []).map((option) => {
          const shown = createUIQuestionOption(option);
          return { ...shown, title: option.title ?? shown.title };
        }),
      });
    case 'single-choice':
      if (!data.options) return [];
      if (message.representation === SYMPTOM_CARDS && data.labels) return [convertSingleCards(message, data)];
      return question({
        options: withContext().map(createUIQuestionOption),
        mainOption: addContextToOptions(data.main_option && [data.main_option], context).map(createUIQuestionOption),
        noneOption: message.none_option,
        showFooter: data.show_footer,
        openListTitle: resolveAppString(data.open_list_title) || undefined,
        prompt: resolveAppString(data.prompt),
      });
    case 'multi-choice': {
      if (!data.options) return [];
      const { multi_choice_button: texts, closeInfo, noAnswerTitle } = data;
      const lastButton = texts ? resolveMultiChoiceButtonProps(texts) : data.lastButton;
      if (message.representation === SYMPTOM_CARDS) {
        const options = createUISymptomOptions(withContext());
        return [
          convertBase(message, { type: UIFooterTypes.MULTI_SYMPTOM, options, lastButton, closeInfo, noAnswerTitle }),
        ];
      }
      return question({
        isSingleSelection: false,
        options: withContext().map(createUIQuestionOption),
        title: resolveAppString(message.title),
        prompt: resolveAppString(message.prompt),
        noneOption: message.none_option,
        selectionMode:
          data.selection_mode === SelectionMode.MANDATORY ? SelectionMode.MANDATORY : SelectionMode.OPTIONAL,
        lastButton,
      });
    }
    case 'disclaimer':
      return [convertBase(message, { type: UISideEffectTypes.DISCLAIMER, data })];
    case 'consent':
      return [convertBase(message, { type: UISideEffectTypes.CONSENT, data })];
    case 'yes-no-popup':
      if (!data.options) return [convertBase(message, { type: UISideEffectTypes.SYSTEM_NOTIFICATION })];
      return [convertBase(message, { type: UISideEffectTypes.YES_NO_POPUP, options: withContext() })];
    case 'system-notification':
      return [convertBase(message, { type: UISideEffectTypes.SYSTEM_NOTIFICATION })];
    case 'system-location':
      return [convertBase(message, { type: UISideEffectTypes.CLIENT_QUERY })];
    default:
      throw new Error('No question has this subtype');
  }
}

function convertSingleCards(message: QuestionMessage, data: QuestionData): ScreenMessage {
  const { context } = message;
  const { labels, secondaryButton, sdkSecondaryButton, footerSecondaryButton: footerButton } = data;
  const read = (key: string | undefined) =>
    key && Container.getInstance(Ids.Content).getString(runtimeKey(key), undefined, undefined, context);
  const cards = (options: ServerOption[] | undefined) => createUISymptomOptions(addContextToOptions(options, context));
  return convertBase(message, {
    type: UIFooterTypes.MULTI_SYMPTOM,
    isSingleChoice: true,
    options: data.resolved_options ?? cards(data.options),
    otherSymptoms: data.resolvedOtherSymptoms ?? cards(data.otherSymptoms),
    popupTitle: resolveAppString(labels?.popupTitle || data.popupTitle, context),
    buttonLabel: data.buttonLabel || read(labels?.buttonLabel?.value),
    noSelectionButtonLabel: data.noSelectionButtonLabel || read(labels?.noSelectionButtonLabel?.value),
    footerButtonLabel:
      data.footerButtonLabel || read(labels?.footerButtonLabel?.value || ('common.open_list' satisfies TextKey)),
    secondaryAction: sdkSecondaryButton?.action ?? secondaryButton?.action,
    secondaryButtonLabel: sdkSecondaryButton?.display || read(secondaryButton?.display?.value),
    noAnswerTitle: data.noAnswerTitle,
    footerSecondaryButton:
      data.resolvedFooterSecondaryButton ??
      (footerButton && { label: read(footerButton.display?.value), action: footerButton.action }),
  });
}
