import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { runtimeKey } from '#/services/src/runtime-key';
import { isRecord } from '../../utils/contentful/localise';
import type { ChatsState } from './chats-state';
import { getTextRepresentation } from './message-summary';
import type { ChatRecord } from './process-case';

const LONGEST_QUESTION = 40;

export type ListedChat = ReturnType<typeof describe>;

/**
 * The chats that lists show, in their order, with their texts and icons from the content service. These are found once
 * somebody reads them: most callers look for a chat, and each message changes the chats.
 */
export function getContentPopulatedChats(order: ChatsState['order'], byId: ChatsState['byId']): ListedChat[] {
  return [...new Set(order)].flatMap((id) => {
    const chat = byId[id];
    return chat && !chat.isHidden ? [describe(id, chat)] : [];
  });
}

function describe(id: string, chat: ChatRecord) {
  const { lastMessage } = chat;
  let description: Description | undefined;
  const described = () => {
    description ??= describeByType(chat);
    return description;
  };
  return {
    type: chat.type,
    visitId: chat.activeVisitId,
    _id: id,
    memberId: chat.memberId,
    timestamp: lastMessage?.timestamp,
    source: lastMessage?.source,
    lastMessageType: lastMessage?.type,
    condition: chat.condition,
    unreadCount: chat.type === 'management' ? (chat.unreadCount ?? 0) : chat.unreadCount,
    shared_to_doctor: chat.shared_to_doctor,
    refillStatus: chat.refillStatus,
    chatListItemData: chat.chatListItemData,
    zelkmdActive: chat.zelkmdActive,
    zelkmdStatus: chat.zelkmdStatus,
    isAfterResults: chat.isAfterResults,
    chatSource: chat.chatSource,
    carePlan: chat.carePlan,
    scheduled_appointment: chat.scheduled_appointment,
    chief_case_id: chat.chief_case_id,
    current_doctor: chat.current_doctor,
    visitSubtype: chat.visitSubtype,
    provider_type: chat.provider_type,
    isLiveVisit: chat.isLiveVisit,
    /** As the backend words it, also where lists have another title. */
    givenTitle: chat.title,
    get title() {
      return described().title;
    },
    get subtitle() {
      return described().subtitle;
    },
    get iconURI() {
      return described().iconURI;
    },
    get contentContext() {
      return described().contentContext;
    },
  };
}

interface Description {
  title?: string;
  subtitle?: string | null;
  /** An address, or a picture as the content service refers to it. */
  iconURI?: unknown;
  contentContext?: Record<string, unknown>;
}

function describeByType(chat: ChatRecord): Description {
  const { lastMessage } = chat;
  const subtitle = lastMessage ? getTextRepresentation(lastMessage) : '';
  switch (chat.type) {
    case 'anamnestic':
    case 'post_anamnestic':
    case 'renew_rx':
    case 'primary_care':
      return { subtitle: chat.subtitle || subtitle, contentContext: lastMessage?.context, ...nameByReason(chat) };
    case 'management':
      return describeManagement(chat, subtitle);
    case 'ask_a_question':
      return { subtitle, contentContext: lastMessage?.context, ...nameByQuestion(chat) };
    case 'drelmNews':
      return { subtitle };
    case 'intake':
      return { title: 'intake', subtitle };
    default:
      return {};
  }
}

function nameByReason(chat: ChatRecord): Description {
  const { title, iconURI, lastMessage } = chat;
  if (title && iconURI) return { title, iconURI };
  const { svgImage, name } = getFields(getShortCode(chat), chat);
  return { title: getTitle(chat, asText(name), lastMessage?.context) || title, iconURI: svgImage };
}

/** Names the symptom, condition or intent that the chat is about. */
export function getShortCode(chat: ChatRecord): string {
  const { condition = '', chatTitleAppstring, commonCareSymptom, intentPickerSelection } = chat;
  const variables = chatTitleAppstring?.variables;
  if (condition === 'common_care_intent' && variables) {
    return valueIn(variables.chief_complaint) || commonCareSymptom || valueIn(variables.value);
  }
  return condition === 'intent_picker' ? (intentPickerSelection?.code ?? '') : condition;
}

function getFields(code: string, { condition, intentPickerSelection, lastMessage }: ChatRecord) {
  if (condition !== 'intent_picker') return content().getSymptom(code, lastMessage?.context);
  const { type = '', code: intent = '' } = intentPickerSelection ?? {};
  const fields = content().getFields_Unsafe(type, intent, lastMessage?.context) ?? {};
  return { ...fields, svgImage: fields.svgImage ?? fields.svg };
}

function getTitle(chat: ChatRecord, name: string, context?: Record<string, unknown>): string {
  const { chatTitle, chatTitleData, chatTitleAppstring } = chat;
  if (chatTitleAppstring) return content().formatStringEx(chatTitleAppstring, context) ?? '';
  return (chatTitle && content().getString(runtimeKey(chatTitle), '', { name, ...chatTitleData }, context)) || name;
}

function describeManagement(chat: ChatRecord, subtitle: string | null): Description {
  const { name, ccmIcons } = content().getProfile_Unsafe(chat.condition ?? '', chat.lastMessage?.context);
  return {
    title: asText(name),
    iconURI: ccmIcons,
    subtitle: chat.activeVisitId ? subtitle : content().getString('ccm.chatitem.gotodashboard'),
  };
}

function nameByQuestion({ title, iconURI, userGeneralQuestion: question }: ChatRecord): Description {
  if (title && iconURI) return { title, iconURI };
  const { name, svgImage } = content().getSymptom('general_question');
  if (!question) return { title: asText(name), iconURI: svgImage };
  const shown = question.length > LONGEST_QUESTION ? `${question.slice(0, LONGEST_QUESTION)}...` : question;
  return {
    title: content().getString('chat.with.doctor.chat_flow.ask_a_question.display', undefined, { question: shown }),
    iconURI: svgImage,
  };
}

const content = () => Container.getInstance(Ids.Content);

const valueIn = (variable: unknown) => (isRecord(variable) ? asText(variable.value) : '');

const asText = (value: unknown) => (typeof value === 'string' ? value : '');
