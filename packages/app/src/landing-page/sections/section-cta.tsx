import { CtaType } from '#/wire/src/home';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { CtaButton, SectionBody, SectionGradientBackground, SectionTitle } from './section-parts';

interface SectionCtaProps {
  title: string;
  buttonText: string;
  ctaType: CtaType | undefined;
  onButtonPressed: () => void;
}

export function SectionCta({ title, buttonText, ctaType, onButtonPressed }: SectionCtaProps) {
  if (ctaType === CtaType.DANGER) {
    return (
      <SectionBody>
        <Button
          type={ButtonType.Secondary}
          colorOverride={Color.VensaTextError}
          title={buttonText}
          onPress={onButtonPressed}
        />
      </SectionBody>
    );
  }
  return (
    <SectionGradientBackground>
      <SectionTitle title={title} color={Color.TextOverChat} />
      <CtaButton title={buttonText} onPress={onButtonPressed} />
    </SectionGradientBackground>
  );
}
