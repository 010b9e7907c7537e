import { ClinicianNoteIcon } from './clinician-note-icon';

/** Illustrations take the edition's colours by themselves. */
export const OrvaneCreshClinicianNoteIcon = ClinicianNoteIcon;
