import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { colorOverChat } from '../../../utils/color-over-chat';
import { FooterButtons } from './footer-buttons';
import { OptionColumn } from './option-button';

interface FooterIconQuestionProps<Option, Value> {
  /** Without one there is no title either. */
  icon?: ReactNode;
  title?: string;
  description?: string;
  showDescription?: boolean;
  options: Option[];
  getIdentity: (option: Option) => Value;
  getTitle: (option: Option) => string | undefined;
  onSubmit: (value: Value) => void;
  subtype?: string;
  /** Stand below the buttons. */
  children?: ReactNode;
}

/** A single choice below a picture of what it asks about. */
export function FooterIconQuestion<Option, Value>(props: FooterIconQuestionProps<Option, Value>) {
  const { icon, title, description, showDescription, children, ...buttons } = props;
  const color = colorOverChat();
  return (
    <OptionColumn>
      {icon ? (
        <View style={styles.heading} testID="footer.icon.question.container">
          {icon}
          <Text typo={Typography.GeneralHeading} color={color} align="center">
            {title}
          </Text>
        </View>
      ) : null}
      {showDescription && description ? (
        <Text color={color} align="center" testID="footer.icon.question.description">
          {description}
        </Text>
      ) : null}
      <FooterButtons isSingleSelection {...buttons} />
      {children}
    </OptionColumn>
  );
}

const styles = StyleSheet.create({ heading: { alignItems: 'center', gap: Spacing.inGroup } });
