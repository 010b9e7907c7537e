import { Children, Fragment, type ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { Color, type ColorName } from '../color';
import { View as KitView } from '../view/view';

interface ContainerWithSeparatorProps extends Pick<ViewProps, 'style' | 'testID'> {
  children?: ReactNode;
  separatorColor?: ColorName;
  separatorHeight?: number;
  /** Kept free at both ends of a line. */
  separatorMargin?: number;
}

/** A column with a line between each two of its children. */
export function ContainerWithSeparator({
  children,
  separatorColor = Color.GeneralSubtle,
  separatorHeight = 1,
  separatorMargin = 0,
  ...rest
}: ContainerWithSeparatorProps) {
  return (
    <View {...rest}>
      {Children.toArray(children).map((child, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the line belongs to the place, whatever child stands there
        <Fragment key={index}>
          {index > 0 && (
            <KitView
              backgroundColor={separatorColor}
              height={separatorHeight}
              style={{ marginHorizontal: separatorMargin }}
            />
          )}
          {child}
        </Fragment>
      ))}
    </View>
  );
}
