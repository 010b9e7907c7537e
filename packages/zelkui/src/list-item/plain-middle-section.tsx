import { StyleSheet, View } from 'react-native';
import { Text } from '../text/text';
import { Typography } from '../typography';
import type { ListItemProps } from './list-item-props';

export function PlainMiddleSection(props: ListItemProps) {
  return (
    <>
      <View style={[styles.line, styles.title, props.titleContainerStyle]}>
        {props.renderTitle?.() ?? (
          <Text typo={Typography.SystemBold} align="left">
            {props.title}
          </Text>
        )}
      </View>
      <View style={[styles.line, props.subtitleContainerStyle]}>{props.renderSubtitle?.()}</View>
      <View style={[styles.line, styles.description, props.descriptionContainerStyle]}>
        {props.renderDescription?.() ?? (
          <Text typo={Typography.SystemInfo} align="left" numberOfLines={2} style={styles.title}>
            {props.description}
          </Text>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  line: { width: '100%', paddingEnd: 15 },
  title: { paddingStart: 15 },
  description: { marginTop: 6 },
});
