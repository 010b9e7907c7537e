import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ParamsOf, RouteName } from './route-params';
import type { ScreenComponent, ScreenMetadata } from './screen-entry';

/** A screen of the root stack, as one line of its feature's list. */
export type ScreenRegistration = {
  [Name in RouteName]: {
    name: Name;
    component: ScreenComponent;
    metadata?: ScreenMetadata;
    /** The navigator's own options. They count before what follows from `metadata`. */
    options?: NativeStackNavigationOptions;
    /** Parameters that the screen gets at every showing. */
    navParams?: Partial<ParamsOf<Name>>;
  };
}[RouteName];
