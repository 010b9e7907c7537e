import { StyleSheet, View } from 'react-native';
import { Color } from '../color';
import { Text } from '../text/text';
import { Typography } from '../typography';

interface ZelkSectionHeaderProps {
  title?: string;
  description?: string;
  testID?: string;
}

/** The heading of a form field. */
export function ZelkSectionHeader({ title, description, testID }: ZelkSectionHeaderProps) {
  return (
    <View testID={testID}>
      {title ? (
        <Text typo={Typography.DescriptionLabel} style={styles.title} testID={testID && `${testID}.title`}>
          {title}
        </Text>
      ) : null}
      {description ? (
        <Text
          typo={Typography.WebLabel}
          color={Color.Gray40}
          style={styles.description}
          testID={testID && `${testID}.description`}
        >
          {description}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { fontWeight: '400', marginEnd: 4 },
  description: { fontWeight: '400', marginTop: 4 },
});
