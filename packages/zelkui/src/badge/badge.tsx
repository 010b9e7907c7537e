import { Color, type ColorName } from '../color';
import { Text } from '../text/text';
import { Typography } from '../typography';
import { View } from '../view/view';

interface BadgeProps {
  number?: number | string;
  color?: ColorName;
  narrow?: boolean;
}

/** A disc that marks something new. */
export function Badge({ number, color = Color.GeneralAlert, narrow = false }: BadgeProps) {
  const size = narrow ? 10 : 16;
  return (
    <View
      backgroundColor={color}
      width={size}
      height={size}
      borderRadius={8}
      alignItems="center"
      justifyContent="center"
      style={{ marginTop: narrow ? 4 : 0 }}
    >
      {number !== undefined && (
        <Text
          color={Color.TextOverAction}
          typo={Typography.SystemMedium}
          // The disc does not grow.
          maxFontSizeMultiplier={1}
          style={{ fontSize: 11, lineHeight: 16 }}
        >
          {number}
        </Text>
      )}
    </View>
  );
}
