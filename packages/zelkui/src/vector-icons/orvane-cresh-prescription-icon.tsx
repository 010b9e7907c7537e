import { PrescriptionIcon } from './prescription-icon';

/** Illustrations take the edition's colours by themselves. */
export const OrvaneCreshPrescriptionIcon = PrescriptionIcon;
