import type { ReactNode } from 'react';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { isPartner, PartnerType } from '#/wire/src/editions';
import { Button } from '#/zelkui/src/button/button';
import { Color, type ColorName } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';

interface ButtonComponentProps {
  children: ReactNode;
  onPress: () => void;
  disabled?: boolean;
  /** The look of a second choice. Only partners' editions have one. */
  invert?: boolean;
  /** The whole width by default. */
  width?: number;
  height?: number;
}

/** The call to action of the payments' screens, which has its own look in each edition. */
export function ButtonComponent({ invert = false, height, ...props }: ButtonComponentProps) {
  const edition = Container.getInstance(Ids.Vezodadev).getPartnerType();
  const [fill, labelColor] = isPartner(edition) ? partnerLooks[invert ? 'second' : 'first'] : MAIN_LOOK;
  const usualHeight = edition === PartnerType.ORVANE_CRESH ? 42 : 70;
  return <ContinueButton fill={fill} labelColor={labelColor} height={height ?? usualHeight} {...props} />;
}

type Look = [fill: ColorName, label: ColorName];

const MAIN_LOOK: Look = [Color.CTA1, Color.QuestionnaireSubmitButton];
const partnerLooks: Record<'first' | 'second', Look> = {
  first: [Color.BrandPrimary, Color.TextOverChat],
  second: [Color.TextOverChat, Color.BrandPrimary],
};

interface ContinueButtonProps extends Omit<ButtonComponentProps, 'invert'> {
  fill: ColorName;
  labelColor: ColorName;
}

function ContinueButton({ fill, labelColor, width, height, ...props }: ContinueButtonProps) {
  const theme = useTheme();
  return (
    <Button
      noShadow
      borderRadius={6}
      colorOverride={labelColor}
      // Large letters take a second line, and make the button higher.
      numberOfLinesOverride={2}
      style={{
        alignSelf: 'center',
        width: width ?? '100%',
        minHeight: height,
        paddingHorizontal: 20,
        borderWidth: 1,
        borderColor: colorFromTheme(theme, Color.TextGeneral),
        backgroundColor: colorFromTheme(theme, fill),
      }}
      {...props}
    />
  );
}
