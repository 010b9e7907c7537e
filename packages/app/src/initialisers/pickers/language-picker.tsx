import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { PickerProps } from '#/common-components/src/pickers/supported-pickers';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { WheelPicker } from '#/zelkui/src/wheel-picker/wheel-picker';
import { locale as localeOf } from '../../store/user/user-selectors';
import { getSupportedLocales } from '../../utils/locale/app-language';
import { alertNotSaved } from './alert-not-saved';
import { changeLanguage } from './change-language';

const log = createLogger('app/src/initialisers/pickers/language-picker');

interface LanguagePickerProps extends PickerProps {
  onItemApproved?: () => void;
}

function Languages({ closeDrawer, onItemApproved }: LanguagePickerProps) {
  const current = useSelector(localeOf);
  const [isBusy, setBusy] = useState(false);
  const content = Container.getInstance(Ids.Content);
  const languages = getSupportedLocales().map(({ label, value }) => ({
    label: content.getString(label, value),
    value,
  }));

  const choose = async (locale: string) => {
    setBusy(true);
    try {
      await changeLanguage(locale);
      closeDrawer();
      onItemApproved?.();
    } catch (error) {
      log.error('The language was not changed everywhere', error);
      alertNotSaved();
      setBusy(false);
    }
  };

  return (
    <WheelPicker
      firstWheelData={languages}
      first={current}
      disabled={isBusy}
      wheelAccessibilityLabel={content.getString('language.change.title', 'App language')}
      onItemApproved={({ first }) => void choose(String(first))}
    />
  );
}

export const LanguagePicker = mapNavigationToProps(Routes.PickerScreen, ['onItemApproved'])(Languages);
