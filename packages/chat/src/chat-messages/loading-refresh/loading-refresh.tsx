import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Lottie } from '#/zelkui/src/lottie/lottie';
import { LottieAnimations } from '#/zelkui/src/lottie/lottie-animations';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { InputAreaProps } from '../../chat-infra/messages/input-area-props';
import type { MessageType } from '../../chat-infra/messages/message-type';
import { UIFooterTypes } from '../../constants';
import { colorOverChat } from '../../utils/color-over-chat';
import { OptionButton, OptionColumn } from '../question/footers/option-button';

export const loadingRefresh: MessageType = { footer: { [UIFooterTypes.LOADING_REFRESH]: LoadingRefresh } };

/** Stands in for the doctor service's footer while that is fetched, or could not be. */
function LoadingRefresh({ messageKey, showRefresh, onRefresh }: InputAreaProps<typeof UIFooterTypes.LOADING_REFRESH>) {
  const content = Container.getInstance(Ids.Content);
  return (
    <OptionColumn>
      <Lottie source={LottieAnimations.CarePlanLoader} containerStyle={styles.place} style={styles.loader} />
      <Text typo={Typography.BodyMobile} color={colorOverChat()} align="center">
        {content.getString(messageKey)}
      </Text>
      {showRefresh && onRefresh && <OptionButton title={content.getString('common.refresh')} onPress={onRefresh} />}
    </OptionColumn>
  );
}

const styles = StyleSheet.create({ place: { alignItems: 'center' }, loader: { width: 56 } });
