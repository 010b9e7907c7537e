import Check from 'lucide-react-native/icons/check';
import NotebookPen from 'lucide-react-native/icons/notebook-pen';
import { Illustration } from './illustration';

export function ClinicianNoteIcon() {
  return <Illustration icon={NotebookPen} badge={Check} />;
}
