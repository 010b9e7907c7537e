import { TasksIcon } from './tasks-icon';

/** Illustrations take the edition's colours by themselves. */
export const OrvaneCreshTasksIcon = TasksIcon;
