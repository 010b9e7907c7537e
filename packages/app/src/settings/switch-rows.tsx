import { Switch } from 'react-native';
import { useSelector } from 'react-redux';
import { useTheme } from 'styled-components/native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { TableRow } from '#/zelkui/src/table-row/table-row';
import { setChatSound, setPellorSync } from '../actions/user/user-actions';
import type { RootState } from '../store/root-reducer';
import { dispatch } from '../store/store-holder';
import { chatSound } from '../store/user/user-selectors';

// Nothing in the app shows these rows yet.

const content = () => Container.getInstance(Ids.Content);

/** Whether a chat's messages arrive with a sound. */
export function SoundPicker() {
  const isOn = useSelector(chatSound);
  const title = content().getString('profile.sound_settings');
  return <SwitchRow title={title} value={isOn} onChange={(value) => dispatch(setChatSound(value))} />;
}

/** Whether the health plan's records are kept in step. Switching it off has to be confirmed. */
export function PellorPicker() {
  const isOn = useSelector(({ user }: RootState) => !!user.settings.pellorSync);
  const title = content().getString('pellor.settings.update_off.button_title');
  return <SwitchRow title={title} value={isOn} onChange={changePellorSync} />;
}

function changePellorSync(isOn: boolean): void {
  track(ButtonPressTargets.TRV_SYNC);
  if (isOn) {
    dispatch(setPellorSync(true));
    return;
  }
  NavService.navigate(Routes.SmallPopupModal, {
    analyticsScreenName: ScreenViewTargets.TRV_SYNC_POPUP,
    title: content().getString('pellor.settings.update_off.title'),
    body: content().getString('pellor.settings.update_off.body'),
    submitTitle: content().getString('pellor.settings.update_off.off'),
    submitTestID: 'pellor.sync.accept',
    onSubmit: () => {
      track(ButtonPressTargets.TRV_SYNC_CONFIRM);
      dispatch(setPellorSync(false));
    },
    cancelTitle: content().getString('common.cancel'),
    cancelTestID: 'pellor.sync.cancel',
    onCancel: () => track(ButtonPressTargets.TRV_SYNC_CANCEL),
    showClose: true,
  });
}

function track(target: string): void {
  void Container.getInstance(Ids.Analytics).trackButtonPress(target);
}

function SwitchRow({ title, value, onChange }: { title?: string; value: boolean; onChange: (value: boolean) => void }) {
  const trackColor = { true: colorFromTheme(useTheme(), Color.SwitchOn) };
  return (
    <TableRow title={title}>
      <Switch accessibilityLabel={title} value={value} trackColor={trackColor} onValueChange={onChange} />
    </TableRow>
  );
}
