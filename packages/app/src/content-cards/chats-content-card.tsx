import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Badge } from '#/zelkui/src/badge/badge';
import { Color } from '#/zelkui/src/color';
import { ListItem } from '#/zelkui/src/list-item/list-item';
import { RemotePicture } from '#/zelkui/src/remote-picture/remote-picture';
import { DeleteAction } from '#/zelkui/src/swipeable-row/delete-action';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { ShownCard } from './content-card';

export interface ChatsContentCardProps {
  card: ShownCard;
  index: number;
  isOpen: boolean;
  onPress: (card: ShownCard) => void;
  onDismiss: (card: ShownCard) => void;
  onImpression: (card: ShownCard) => void;
  onSwipe: (index: number) => void;
}

/** A card as a row among the chats. */
export function ChatsContentCard({ card, onPress, onDismiss, onImpression, ...swipe }: ChatsContentCardProps) {
  const reportSeen = useEvent(() => onImpression(card));
  useEffect(() => reportSeen(), []);

  const { title, image, extras } = card;
  return (
    <ListItem
      isChatListItem
      {...swipe}
      isSwipeable={card.dismissible}
      rightButtons={{ component: <DeleteAction />, onPress: () => onDismiss(card) }}
      description={card.cardDescription}
      onPress={() => onPress(card)}
      renderIcon={() => (
        <View style={styles.picture}>
          {typeof image === 'string' && <RemotePicture uri={image} style={styles.picture} />}
        </View>
      )}
      renderSubtitle={() =>
        !!extras?.header && (
          <Text typo={Typography.SystemLabelBold} style={styles.header}>
            {extras.header}
          </Text>
        )
      }
      renderTitle={() => <Text typo={Typography.SpeechZelkBold}>{title}</Text>}
      renderBadge={() => !card.clicked && <Badge narrow color={Color.GeneralGoodDark} />}
    />
  );
}

const styles = StyleSheet.create({
  picture: { width: 50, height: 50, borderRadius: 25 },
  header: { marginBottom: 3 },
});
