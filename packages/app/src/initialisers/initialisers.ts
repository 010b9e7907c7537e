import { NumberInputPicker, PickerUnitInput } from '#/common-components/src/pickers/answer-pickers';
import { DatePicker } from '#/common-components/src/pickers/date-picker';
import { MonthYearPicker } from '#/common-components/src/pickers/month-year-picker';
import { SelectPicker } from '#/common-components/src/pickers/select-picker';
import { setSupportedPickers } from '#/common-components/src/pickers/supported-pickers';
import { RoutedStatePicker } from '#/common-components/src/state-picker/routed-state-picker';
import { cardProcessor } from '#/platform/src/card-processor';
import { crashReporter } from '#/platform/src/crash-reporter';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { configuration } from '#/utils/src/configuration/configuration';
import { PickerType } from '#/wire/src/profile';
import { setDefaultLinkHandler } from '#/zelkui/src/links/link-handler';
import { clientInitialisers } from './client-initialisers';
import { defaultLinkHandler } from './default-link-handler';
import { LanguagePicker } from './pickers/language-picker';
import { UnitsPicker } from './pickers/units-picker';
import { initSearchListsMap } from './search-lists';

/** What has to stand before the first screen, by name and in this order. */
export const initialisers: Record<string, () => unknown> = {
  'crash reporter': () => crashReporter.start(configuration.get('ZELK_SENTRY_DSN'), configuration.environment),
  'links in texts': () => setDefaultLinkHandler(defaultLinkHandler),
  pickers: () =>
    setSupportedPickers({
      [PickerType.LANGUAGE_PICKER]: LanguagePicker,
      [PickerType.MEASUREMENT_UNITS_PICKER]: UnitsPicker,
      [PickerType.UNIT_PICKER]: PickerUnitInput,
      [PickerType.NUMBER_PICKER]: NumberInputPicker,
      [PickerType.YEAR_PICKER]: NumberInputPicker,
      [PickerType.SELECT_PICKER]: SelectPicker,
      [PickerType.DATE_PICKER]: DatePicker,
      date: NumberInputPicker,
      [PickerType.STATE_PICKER]: RoutedStatePicker,
      [PickerType.MONTH_PICKER]: MonthYearPicker,
    }),
  'search lists': initSearchListsMap,
  ...clientInitialisers,
  'card processor': () => {
    const { stripeKey, cardProcessorUrl } = Container.getInstance(Ids.Vezodadev);
    return cardProcessor.start({
      publishableKey: stripeKey ?? '',
      merchantIdentifier: 'merchant.identifier',
      address: cardProcessorUrl,
    });
  },
};
