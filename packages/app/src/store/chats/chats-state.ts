import type { ServerCase } from '#/wire/src/chat';
import type { ChatRecord } from './process-case';

export const FirstLaunchStatusEnum = {
  FIRST_LAUNCH: 'FIRST_LAUNCH',
  NOT_FIRST_LAUNCH: 'NOT_FIRST_LAUNCH',
  FIRST_LAUNCH_WAS_INACTIVE: 'FIRST_LAUNCH_WAS_INACTIVE',
} as const;
export type FirstLaunchStatusEnum = (typeof FirstLaunchStatusEnum)[keyof typeof FirstLaunchStatusEnum];

export interface ChatsState {
  byId: Record<string, ChatRecord | undefined>;
  /** As the server sent it, newest added first; an id may stand in it twice. */
  order: string[];
  /** Nothing in the app sets or reads it yet. */
  homeMetadata: unknown;
  firstLaunchStatus: FirstLaunchStatusEnum;
  /** How many doctor-service screens are open. */
  zelkmdCounter: number;
  /** The chat on the screen, its member and its chief case. */
  activeChat: string | null | undefined;
  activeMember: string | null | undefined;
  activeChiefCaseId: string | null;
  primaryCareChatId?: ServerCase['id'];
  primaryCareCaseId?: ServerCase['chief_case_id'];
  behavioralHealthChatId?: ServerCase['id'];
  careTeamChatId: ServerCase['id'] | null;
}

export const initialChatsState: ChatsState = {
  byId: {},
  order: [],
  homeMetadata: null,
  firstLaunchStatus: FirstLaunchStatusEnum.NOT_FIRST_LAUNCH,
  zelkmdCounter: 0,
  activeChat: null,
  activeMember: null,
  activeChiefCaseId: null,
  careTeamChatId: null,
};
