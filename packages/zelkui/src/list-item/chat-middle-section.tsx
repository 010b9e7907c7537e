import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PartnerType } from '#/wire/src/editions';
import { Color } from '../color';
import { Text } from '../text/text';
import { Typography } from '../typography';
import type { ListItemProps } from './list-item-props';

export function ChatMiddleSection(props: ListItemProps) {
  const isClinic = Container.getInstance(Ids.Vezodadev).getPartnerType() === PartnerType.ORVANE_CRESH;
  const badge = props.renderBadge?.();
  const subtitle = <View style={[styles.line, props.subtitleContainerStyle]}>{props.renderSubtitle?.()}</View>;
  return (
    <>
      {!isClinic && subtitle}
      <View style={[styles.line, props.titleContainerStyle]}>
        {props.renderTitle?.() ?? (
          <Text typo={Typography.WebBodyBold} align="left">
            {props.title}
          </Text>
        )}
      </View>
      {isClinic && subtitle}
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
