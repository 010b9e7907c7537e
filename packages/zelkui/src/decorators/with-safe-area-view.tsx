import type { ComponentType } from 'react';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useTheme } from 'styled-components/native';
import { createHOC, type DecoratorProps } from '#/decorators/src/create-hoc';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { isPartner } from '#/wire/src/editions';
import { Color, type ColorName } from '../color';
import { colorFromTheme } from '../style/color-from-theme';

type Ground = ColorName | 'transparent';

export interface WithSafeAreaViewProps {
  /** Draws a strip where the status bar and the notch are. */
  forceInsetTop?: boolean;
  /** Keeps the area of the home indicator free. */
  forceInsetBottom?: boolean;
  showBottomSafeArea?: boolean;
  topMarginColor?: Ground;
  bottomMarginColor?: Ground;
  /** Of both areas, where they have no colour of their own. */
  backgroundColor?: Ground;
  /** The screen is drawn on light ground. */
  invert?: boolean;
}

export function withSafeAreaView<Props extends object>(component: ComponentType<Props>) {
  return createHOC(WithSafeAreaView, component, 'withSafeAreaView');
}

function WithSafeAreaView({ inner: Inner, settings: _, ...props }: DecoratorProps<object> & WithSafeAreaViewProps) {
  const { forceInsetTop = true, forceInsetBottom = true, showBottomSafeArea = true } = props;
  const { topMarginColor, bottomMarginColor, backgroundColor, invert } = props;
  const theme = useTheme();
  const ofTheme = (ground: Ground) => (ground === 'transparent' ? ground : colorFromTheme(theme, ground));
  const plain = invert ? Color.BackgroundNotChat : Color.BackgroundChat;
  const edition = Container.getInstance(Ids.Vezodadev).getPartnerType();
  const top = topMarginColor || backgroundColor || (isPartner(edition) ? Color.BackgroundNotChat : plain);
  const bottom = bottomMarginColor || backgroundColor || plain;

  return (
    <>
      {forceInsetTop && <SafeAreaView edges={['top']} style={{ backgroundColor: ofTheme(top) }} />}
      {showBottomSafeArea ? (
        <SafeAreaView edges={forceInsetBottom ? ['bottom'] : []} style={{ flex: 1, backgroundColor: ofTheme(bottom) }}>
          <Inner {...props} />
        </SafeAreaView>
      ) : (
        <Inner {...props} />
      )}
    </>
  );
}
