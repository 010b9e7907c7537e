import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Icon } from '#/zelkui/src/icon/icon';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { colorOverChat } from '../../utils/color-over-chat';

interface QuestionMarkButtonProps {
  isOpen: boolean;
  onPress: () => void;
  testID: string;
}

/** Opens and closes a symptom's description, from the upper corner of its input area. */
export function QuestionMarkButton({ isOpen, ...touch }: QuestionMarkButtonProps) {
  const content = Container.getInstance(Ids.Content);
  const label = isOpen ? content.getString('common.close') : content.getString('common.more_info');
  return (
    <Touchable accessibilityRole="button" accessibilityLabel={label} style={styles.button} {...touch}>
      <Icon name={isOpen ? 'closeX' : 'questionMarkIcon'} size={24} color={colorOverChat()} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: 0,
    end: 10,
    zIndex: 1,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
