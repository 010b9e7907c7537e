import type { ComponentType } from 'react';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Routes } from '#/services/src/routes';
import { Color } from '../color';
import { type PopupProps, withPopup } from '../decorators/with-popup';
import { View } from '../view/view';

export interface GenericPopupParams extends Omit<PopupProps, 'componentProps'> {
  component?: ComponentType<object>;
  /** With these, the component also gets `closeDrawer`, which closes the popup. */
  componentProps?: object;
}

interface GenericPopupProps extends Pick<GenericPopupParams, 'component' | 'componentProps'> {
  closeDrawer: () => void;
}

function PopupBody({ component: Component, componentProps, closeDrawer }: GenericPopupProps) {
  const given = componentProps && { ...componentProps, closeDrawer };
  return (
    <View backgroundColor={Color.SurfaceDim} style={{ flexShrink: 1 }}>
      {Component && <Component {...given} />}
    </View>
  );
}

/** The screen of "generic_popup": any component in a drawer over the darkened screen. */
export const GenericPopup = mapNavigationToProps(Routes.GenericPopup, ['component', 'componentProps'])(
  withPopup(PopupBody),
);
