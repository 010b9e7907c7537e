import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { appState } from '#/platform/src/app-state';
import { Routes } from '#/services/src/routes';
import { Emitter, EVENT_SUBSCRIPTION_CHANGED } from '#/utils/src/events/events';
import { Color } from '#/zelkui/src/color';
import { Activity } from '#/zelkui/src/decorators/activity';
import { useActivity } from '#/zelkui/src/decorators/use-activity';
import { Header } from '#/zelkui/src/header/header';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Typography } from '#/zelkui/src/typography';
import type { LandingPageHandlerImp } from './landing-page-model';
import { getSectionComponent } from './sections/get-section-component';

const Page = observer(function Page({ model }: { model: LandingPageHandlerImp }) {
  const theme = useTheme();
  const { data, isLoading, isPaid, landingPageName } = model;
  const {
    shown,
    activity: { showActivity, hideActivity },
  } = useActivity();

  // biome-ignore lint/correctness/useExhaustiveDependencies: another page, as after a change of the membership, is reported, too.
  useEffect(() => {
    if (isLoading) return showActivity();
    model.onPageLoaded();
    hideActivity();
  }, [model, landingPageName, isLoading, showActivity, hideActivity]);

  useEffect(() => {
    Emitter.addListener(EVENT_SUBSCRIPTION_CHANGED, model.load);
    // The membership may have been changed on another device. The first load goes on by itself.
    const returns = appState.addListener((state) => state === 'active' && model.data && void model.load());
    return () => {
      Emitter.removeListener(EVENT_SUBSCRIPTION_CHANGED, model.load);
      returns.remove();
    };
  }, [model]);

  const band = (index: number) => colorFromTheme(theme, index % 2 ? Color.BackgroundGray : Color.BackgroundNotChat);
  return (
    <Screen
      invert
      testID="landing_page"
      renderHeader={({ onBackPress }) => (
        <Header
          invert
          showBack
          centerTitle={data?.header}
          typoOverride={Typography.SystemMedium}
          onLeftIconPress={onBackPress}
        />
      )}
    >
      {!isLoading && (
        <ScrollView>
          {data?.sections.map((section, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: sections have no id, and never move.
            <View key={index} style={{ backgroundColor: band(index) }}>
              {getSectionComponent(section, isPaid, model.linkHandlerOverride)}
            </View>
          ))}
        </ScrollView>
      )}
      {/* Below the header, whose way back stays. */}
      {shown && <Activity />}
    </Screen>
  );
});

/** A promotional page, put together by editors from sections. */
export const LandingPage = mapNavigationToProps(Routes.LandingPage, ['model'])(Page);
