import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { isPartner, PartnerType } from '#/wire/src/editions';
import { Button } from '#/zelkui/src/button/button';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';

interface ContinueButtonProps {
  children?: string;
  onPress: () => void;
  disabled?: boolean;
  /** The second button of a partner's edition; the main edition has one look. */
  invert?: boolean;
  width?: number;
  height?: number;
}

/** The one button of a payment screen, in the edition's look. */
export function ContinueButton({ children, onPress, disabled, invert = false, width, height }: ContinueButtonProps) {
  const theme = useTheme();
  const partner = Container.getInstance(Ids.Vezodadev).getPartnerType();
  const partnerColors = invert ? [Color.TextOverChat, Color.BrandPrimary] : [Color.BrandPrimary, Color.TextOverChat];
  const [fill, label] = isPartner(partner) ? partnerColors : [Color.CTA1, Color.QuestionnaireSubmitButton];
  return (
    <Button
      onPress={onPress}
      disabled={disabled}
      colorOverride={label}
      borderRadius={6}
      noShadow
      testID={children}
      style={[
        styles.button,
        {
          width: width ?? '100%',
          height: height ?? (partner === PartnerType.ORVANE_CRESH ? 42 : 70),
          backgroundColor: colorFromTheme(theme, fill),
          borderColor: colorFromTheme(theme, Color.TextGeneral),
        },
      ]}
    >
      {children}
    </Button>
  );
}

const styles = StyleSheet.create({ button: { alignSelf: 'center', paddingHorizontal: 20, borderWidth: 1 } });
