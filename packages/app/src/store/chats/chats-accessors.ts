import { type ChatsState, FirstLaunchStatusEnum } from './chats-state';

export const getChatById = ({ byId }: ChatsState, id: string) => byId[id];

export const getLastMsgTimestampByChatId = (chats: ChatsState, id: string) =>
  getChatById(chats, id)?.lastMessage?.timestamp;

export const getFirstLaunchStatus = ({ firstLaunchStatus }: ChatsState) => firstLaunchStatus;

export const isFirstLaunch = ({ firstLaunchStatus }: ChatsState) =>
  firstLaunchStatus !== FirstLaunchStatusEnum.NOT_FIRST_LAUNCH;

export const getHuberoRequestToken = (chats: ChatsState, id: string) => getChatById(chats, id)?.huberoRequestToken;
