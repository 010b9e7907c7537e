import { StyleSheet, Text } from 'react-native';

/** One line for testers, over whatever the app shows. */
export function DebugLabel({ children }: { children: string }) {
  return (
    <Text
      numberOfLines={1}
      adjustsFontSizeToFit
      allowFontScaling={false}
      aria-hidden
      importantForAccessibility="no"
      style={styles.label}
    >
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  label: { paddingHorizontal: 10, textAlign: 'right', color: 'yellow', backgroundColor: 'rgba(0, 0, 0, 0.25)' },
});
