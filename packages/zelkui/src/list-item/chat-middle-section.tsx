import { StyleSheet, View } from 'react-native';
import { Color } from '../color';
import { getEditionLook } from '../style/edition-look';
import { Text } from '../text/text';
import { Typography } from '../typography';
import type { ListItemProps } from './list-item-props';

export function ChatMiddleSection(props: ListItemProps) {
  const { isTitleFirst } = getEditionLook();
  const badge = props.renderBadge?.();
  const subtitle = <View style={[styles.line, props.subtitleContainerStyle]}>{props.renderSubtitle?.()}</View>;
  return (
    <>
      {!isTitleFirst && subtitle}
      <View style={[styles.line, props.titleContainerStyle]}>
        {props.renderTitle?.() ?? (
          <Text typo={Typography.WebBodyBold} align="left">
            {props.title}
          </Text>
        )}
      </View>
      {isTitleFirst && subtitle}
      <View style={[styles.line, styles.description, props.descriptionContainerStyle]}>
        {badge && <View style={styles.badge}>{badge}</View>}
        {props.description ? (
          <Text
            typo={Typography.WebInfo}
            color={Color.TextGeneralSecondary}
            align="left"
            numberOfLines={2}
            style={styles.text}
          >
            {props.description}
          </Text>
        ) : null}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  line: { maxWidth: '95%', marginStart: 18, paddingEnd: 15 },
  description: { flexDirection: 'row', marginTop: 6 },
  badge: { marginEnd: 8 },
  text: { flexShrink: 1, maxWidth: 250 },
});
