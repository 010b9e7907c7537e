import { action, makeObservable, observable, runInAction } from 'mobx';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ld } from '#/utils/src/feature-flags/ld';
import { getVersion } from '#/utils/src/version/version';
import { PickerType } from '#/wire/src/profile';
import { setChatSound } from '../../actions/user/user-actions';
import { formatId, getUnitsLabel, hideMetricFlag } from '../../settings/setting-values';
import { dispatch, getState } from '../../store/store-holder';
import { chatSound, id, locale, unitSystem } from '../../store/user/user-selectors';
import { getLocaleLabel } from '../../utils/locale/app-language';

export class SettingsModel {
  selectedLanguage = '';
  selectedUnits = '';
  version = '';
  withSound = true;
  /** As a short code. */
  userId = '';

  constructor() {
    makeObservable(this, {
      selectedLanguage: observable,
      selectedUnits: observable,
      version: observable,
      withSound: observable,
      userId: observable,
      init: action,
      initLanguage: action,
      onEditSound: action,
    });
  }

  /** The units follow once their flag is read. */
  init(): void {
    this.initLanguage();
    void this.initUnits();
    this.withSound = chatSound(getState());
    this.version = getVersion();
    this.userId = formatId(id(getState()));
  }

  initLanguage(): void {
    this.selectedLanguage = Container.getInstance(Ids.Content).getString(getLocaleLabel(locale(getState())), '');
  }

  async initUnits(): Promise<void> {
    const hideMetric = await ld.fetchLaunchdarklyBoolean(...hideMetricFlag());
    runInAction(() => (this.selectedUnits = getUnitsLabel(unitSystem(getState()), hideMetric)));
  }

  onEditLanguage(): void {
    NavService.navigate(Routes.PickerScreen, {
      pickerName: PickerType.LANGUAGE_PICKER,
      onItemApproved: () => this.initLanguage(),
    });
  }

  onEditUnits(): void {
    NavService.navigate(Routes.PickerScreen, {
      pickerName: PickerType.MEASUREMENT_UNITS_PICKER,
      onItemApproved: () => void this.initUnits(),
    });
  }

  onEditSound(withSound: boolean): void {
    dispatch(setChatSound(withSound));
    this.withSound = withSound;
  }
}
