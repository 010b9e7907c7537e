import { Text } from 'react-native';

/** Every text of the kit is drawn by it. */
export const PlatformText = Text;
