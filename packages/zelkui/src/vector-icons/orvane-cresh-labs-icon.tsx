import { LabsIcon } from './labs-icon';

/** Illustrations take the edition's colours by themselves. */
export const OrvaneCreshLabsIcon = LabsIcon;
