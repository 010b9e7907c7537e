import { type ChatsState, FirstLaunchStatusEnum } from './chats-state';

export const getChatById = ({ byId }: ChatsState, id: string) => byId[id];

export const getFirstLaunchStatus = ({ firstLaunchStatus }: ChatsState) => firstLaunchStatus;

export const isFirstLaunch = ({ firstLaunchStatus }: ChatsState) =>
  firstLaunchStatus !== FirstLaunchStatusEnum.NOT_FIRST_LAUNCH;
