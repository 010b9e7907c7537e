import { useEffect, useState } from 'react';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { getLang } from '#/utils/src/locale/get-lang';
import type { CountryNames } from '#/zelkui/src/phone-input/countries';
import { PhoneInput, type PhoneInputProps } from '#/zelkui/src/phone-input/phone-input';
import { getCountryInfoAsync, UNITED_STATES } from './guess-country';

export type PhoneFieldProps = Omit<PhoneInputProps, 'country' | 'translation'>;

export function PhoneField(props: PhoneFieldProps) {
  const [country, setCountry] = useState(() => (props.initValue?.startsWith('+1') ? UNITED_STATES : undefined));
  const isKnown = country !== undefined;

  useEffect(() => {
    if (isKnown) return;
    let isShown = true;
    void getCountryInfoAsync().then((guessed) => {
      if (isShown) setCountry(guessed);
    });
    return () => {
      isShown = false;
    };
  }, [isKnown]);

  if (!country) return null;
  const language = getLang(Container.getInstance(Ids.Content).locale);
  return <PhoneInput {...props} country={country} translation={COUNTRY_NAMES[language] ?? 'eng'} />;
}

const COUNTRY_NAMES: Record<string, CountryNames> = { es: 'spa', he: 'isr' };
