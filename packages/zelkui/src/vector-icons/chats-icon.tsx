import MessagesSquare from 'lucide-react-native/icons/messages-square';
import { Illustration } from './illustration';

export function ChatsIcon() {
  return <Illustration icon={MessagesSquare} />;
}
