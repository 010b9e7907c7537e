import type { Disclaimer } from '#/common-components/src/tos/handle-disclaimer';
import { Container } from '#/services/src/container';
import type { ContentContext } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import type {
  HandlerSettings,
  ServerOption,
  SubmitTexts,
  SymptomOption,
  ValueHandler,
  Wording,
} from '#/wire/src/messages/question';
import { NO, YES } from '../../constants';
import { textOf, urlOf } from '../../utils/content-text';

/** An option as its button shows it. `display` stays as it came, for the answer. */
export type QuestionOption = Omit<ServerOption, 'valueHandler'> & { title: string; valueHandler?: OptionHandler };

/** With its texts and its address written out. */
type OptionHandler =
  | Exclude<ValueHandler, { type: 'generic-disclaimer' | 'open-link' }>
  | (HandlerSettings & { type: 'generic-disclaimer'; data: Disclaimer })
  | (HandlerSettings & { type: 'open-link'; data: { linkUrl?: string; analyticsName?: string } });

const content = () => Container.getInstance(Ids.Content);

/** An option without a content context of its own takes the question's. */
export function addContextToOptions(options: ServerOption[] | undefined, context: ContentContext | undefined) {
  return (options ?? []).map((option): ServerOption => ({ contentContext: context, ...option }));
}

export function createUIQuestionOption(option: ServerOption): QuestionOption {
  const { value, display, controlDisplay, contentContext, sideEffect, secondary, centered, isCTA, iconURL } = option;
  return {
    value,
    title: textOf(display) || textOf(controlDisplay) || resolveAppString(display || controlDisplay, contentContext),
    display: display || controlDisplay,
    contentContext,
    valueHandler: option.valueHandler && writeOut(option.valueHandler, contentContext),
    sideEffect,
    secondary,
    centered,
    selected: Boolean(option.selected),
    isCTA,
    ...(iconURL && { iconURL }),
    ...(option.shapeProps && { shapeProps: option.shapeProps }),
  };
}

export function createQuestionOption({ value, display }: ServerOption): QuestionOption {
  return { value, title: resolveAppString(display), display };
}

/** The server may word the two options and turn their values round. */
export function createUIQuestionYesNoOptions([yes, no]: ServerOption[] = []): QuestionOption[] {
  const toOption = (given: ServerOption | undefined, value: boolean, key: string) =>
    createQuestionOption({
      value: given && 'value' in given ? Boolean(given.value) : value,
      display: given?.display ?? { type: 'appString', value: key },
    });
  return [toOption(yes, true, YES), toOption(no, false, NO)];
}

export function createUISymptomOptions(options: ServerOption[]): SymptomOption[] {
  return options.map(({ value, display, iconURL, detailedDescription, contentContext }) => {
    const entry = content().getSymptom(String(value), contentContext);
    return {
      value,
      name: resolveAppString(display, contentContext) || textOf(entry.name),
      iconURL: iconURL || urlOf(entry.svgImage),
      detailedDescription: detailedDescription || textOf(entry.detailed_description),
    };
  });
}

export function resolveMultiChoiceButtonProps({ none, done, skip }: SubmitTexts<Wording>): SubmitTexts<string> {
  return { none: resolveAppString(none), done: resolveAppString(done), skip: resolveAppString(skip) };
}

export function resolveAppString(wording: Wording | undefined, context?: ContentContext): string {
  return (wording && content().formatStringEx(wording, context)) ?? '';
}

function writeOut(handler: ValueHandler, context: ContentContext | undefined): OptionHandler {
  if (handler.type === 'generic-disclaimer') {
    const { name = '', submitTitle, body } = handler.data ?? {};
    const terms = { submitTitle: resolveAppString(submitTitle, context), body: resolveAppString(body, context) };
    return { ...handler, data: { name, ...terms } };
  }
  if (handler.type === 'open-link') {
    const { link_url: link, analytics_name: analyticsName } = handler.data ?? {};
    const address =
      typeof link === 'object' ? content().getField({ type: link.type, code: link.value, name: link.field }) : link;
    return { ...handler, data: { linkUrl: textOf(address), analyticsName } };
  }
  return handler;
}
