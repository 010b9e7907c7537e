import { type StyleProp, StyleSheet, type TextStyle, View, type ViewProps, type ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Text } from '#/zelkui/src/text/text';
import { markDirection } from '#/zelkui/src/text-with-direction/mark-direction';
import { RegularMarkdown } from './text-roles';

interface PartProps {
  containerStyle?: StyleProp<ViewStyle>;
  children?: string;
}

/** Groups texts, and draws nothing of its own. */
export function TextBox(props: ViewProps) {
  return <View {...props} />;
}

TextBox.Title = function Title({
  containerStyle,
  textStyles,
  children,
}: PartProps & { textStyles?: StyleProp<TextStyle> }) {
  const fontFamily = useTheme().zelkui_fonts.SofiaproRegular;
  if (!children) return null;
  return (
    <View style={[styles.centred, containerStyle]}>
      <Text style={[styles.title, { fontFamily }, textStyles]}>{markDirection(children)}</Text>
    </View>
  );
};

TextBox.Body = function Body({ containerStyle, children }: PartProps) {
  if (!children) return null;
  return (
    <View style={[styles.body, containerStyle]}>
      <RegularMarkdown>{children}</RegularMarkdown>
    </View>
  );
};

const styles = StyleSheet.create({
  centred: { justifyContent: 'center' },
  title: { fontSize: 20, lineHeight: 26 },
  body: { marginVertical: 5 },
});
