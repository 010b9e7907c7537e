import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ActionCardTypes } from '#/wire/src/chat';
import type { ActionCardMessage } from '#/wire/src/messages/action-card';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes } from '../../constants';
import { textOf } from '../../utils/content-text';
import { resolveAppPic } from '../../utils/resolve-app-pic';
import { resolveAppString } from '../question/question-options';
import { promoOf } from '../results/results-converter';
import type { ActionCardData } from './action-card-data';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UICanvasTypes.ACTION_CARD]: { data: ActionCardData };
  }
}

export function actionCardConverter(message: ActionCardMessage): ScreenMessage[] {
  const data = convertToCardData(message);
  return data ? [convertBase(message, { type: UICanvasTypes.ACTION_CARD, data }), ...promoOf(message)] : [];
}

function convertToCardData({ subtype, data = {}, context }: ActionCardMessage): ActionCardData | undefined {
  switch (subtype) {
    case ActionCardTypes.COVID_ASSESSMENT_RESULT:
      return { ...sharedFields(data), conditionId: data.condition_id };
    case ActionCardTypes.ASSESSMENT_FOLLOWUP_RESULT:
      return {
        ...sharedFields(data),
        riskGroup: resolveAppString(data.risk_group),
        riskGroupColor: resolveAppString(data.risk_group_color),
      };
    case ActionCardTypes.SUB_ACUTE_RESULT: {
      const request = { type: 'condition', code: data.condition_content ?? '', contentContext: context };
      const name = textOf(Container.getInstance(Ids.Content).getFields(request)?.name) ?? '';
      return { ...sharedFields(data, context), title: name, cardTitle: name };
    }
    default:
      return undefined;
  }
}

function sharedFields(data: NonNullable<ActionCardMessage['data']>, context?: ActionCardMessage['context']) {
  return {
    title: resolveAppString(data.title, context),
    cardTitle: resolveAppString(data.card_title, context),
    shortDescription: resolveAppString(data.short_description, context),
    longDescription: resolveAppString(data.long_description, context),
    actionText: resolveAppString(data.action_text, context),
    cardImage: resolveAppPic(data.card_image),
    headerImage: resolveAppPic(data.header_image),
  };
}
