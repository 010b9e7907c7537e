/*
 * Shows the health plan's login in a web view and acts on the page that ends it. Addresses go into
 * a trail, which judges whether a result found there counts; one that does is settled once, and
 * the outcome decides between starting again, asking about a conflict and leaving. Starting again
 * makes a new address, and with it a new web view and a new trail. Failures lead to an alert that
 * offers the same restart or a way out.
 */
import { useMemo, useRef, useState } from 'react';
import { raiseAlert } from '#/common-components/src/alerts/raise-alert';
import { Screen } from '#/common-components/src/screen/screen';
import { LoadFailure } from '#/common-components/src/web-view/load-failure';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useIsShown } from '#/decorators/src/use-is-shown';
import { NavService } from '#/navigation/src/nav-service';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { WebView } from '#/platform/src/web-view';
import type { PageEvent } from '#/platform/src/web-view/types';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { withActivity } from '#/zelkui/src/decorators/with-activity';
import { Header } from '#/zelkui/src/header/header';
import { mainTokenProvider } from '../../api/main-token-provider';
import { useSubmission } from '../signup-wizard/use-submission';
import { PageTrail } from '../web-login/page-trail';
import { askAboutConflict } from './ask-about-conflict';
import { createPellorLoginUrl, type PellorMode } from './create-pellor-login-url';
import { isPlanHost } from './is-plan-host';
import { readPellorResult } from './read-pellor-result';
import { settlePellorLogin } from './settle-pellor-login';

const log = createLogger('app/src/screens/pellor/pellor-login');

export interface PellorLoginParams {
  /**
   * Falls back to 'associate', which the terms screen relies on: it passes onDone and no mode.
   */
  mode?: PellorMode;
  /** The accounts are connected. */
  onDone?: () => void;
}

function Login({
  mode = 'associate',
  onDone,
  showActivity,
  hideActivity,
}: PellorLoginParams & ComponentWithActivityProps) {
  const content = Container.getInstance(Ids.Content);
  const analytics = Container.getInstance(Ids.Analytics);
  const leave = useLeaveOwnRoute();
  // The initialiser runs at mount only. The address contains the current time and is also the web
  // view's key, so making it at each render would keep replacing the page.
  const [url, setUrl] = useState(() => createPellorLoginUrl(mode));
  // The last page may report its end more than once.
  const isHandled = useRef(false);
  // Bound to the address: renders in between keep the pages recorded so far, and a new attempt
  // begins its own record.
  const trail = useMemo(() => new PageTrail(url, isPlanHost), [url]);
  const isShown = useIsShown();
  const submit = useSubmission({ showActivity, hideActivity });

  // The ref outlives the replaced web view. Without the reset, the result of the next attempt
  // would be ignored as already handled.
  const startAnew = () => {
    isHandled.current = false;
    setUrl(createPellorLoginUrl(mode));
  };

  // The alert can't be dismissed without a choice, because the page behind it is spent: isHandled
  // stays true until startAnew, so nothing further on that page would be acted on.
  const explain = (error: unknown) => {
    log.error('error in Pellor Login', error);
    const errorMessage = error instanceof Error ? error.message : String(error);
    void analytics.trackScreenView(ScreenViewTargets.TRV_LOGIN_ERROR, { errorMessage });
    void raiseAlert({
      title: content.getString('common.error', 'Something went wrong'),
      message: content.getString('chat.error_text_message'),
      options: [
        { text: content.getString('common.tryagain', 'Try again'), onPress: startAnew },
        { text: content.getString('common.cancel', 'Cancel'), style: 'cancel', onPress: leave },
      ],
      alertOptions: { cancelable: false },
    });
  };

  const handleLoadEnd = async ({ url: address }: PageEvent) => {
    // Recorded before the verdict, so that the judgement takes this page into account as well.
    trail.arriveAt(address);
    const worth = trail.judge(address);
    const result = worth === 'means nothing' ? undefined : readPellorResult(address);
    if (!result) hideActivity();
    if (!result || isHandled.current) return;
    // Set before the first await. A second load end during the submission then returns above
    // instead of settling the same result twice.
    isHandled.current = true;
    if (worth === 'spoilt') {
      explain(new Error('A page of others was shown before the result'));
      return;
    }
    try {
      const outcome = await submit(() => settlePellorLogin(result, mode));
      // The person may have left while the result was being settled. Going on would open a popup
      // or skip back two screens from wherever they are now.
      if (!isShown()) return;
      switch (outcome) {
        case 'expired':
          // Comes before the restart because in 'associate' mode the address carries the access
          // token that is current when it is made. A failed renewal throws into the catch below.
          await renewToken();
          startAnew();
          return;
        case 'conflict':
          askAboutConflict(startAnew);
          return;
        case 'left':
          if (mode === 'associate') void analytics.trackButtonPress(ButtonPressTargets.TRV_EXIT);
          leaveWithOpener();
          return;
        case 'connected':
          // Leaves first and reports afterwards. If onDone opened a screen before the skip, that
          // screen would count among the two that are skipped.
          leaveWithOpener();
          onDone?.();
      }
    } catch (error) {
      if (isShown()) explain(error);
    }
  };

  return (
    <Screen
      invert
      testID="trv.login"
      renderHeader={({ onBackPress }) => (
        <Header
          invert
          showBack
          onLeftIconPress={onBackPress}
          centerTitle={mode === 'associate' ? content.getString('pellor.login.title') : undefined}
        />
      )}
    >
      <WebView
        // What a page of others left open could still lead the view that it was shown in.
        key={url}
        uri={url}
        // The health plan may still know whoever logged in there last.
        isPrivate
        isSoftwareDrawn
        onLoadStart={({ url: address }) => {
          trail.arriveAt(address);
          // Once a result has been taken, further page loads no longer start the activity.
          if (!isHandled.current) showActivity();
        }}
        onLoadEnd={handleLoadEnd}
        renderError={() => <LoadFailure onRetry={startAnew} />}
      />
    </Screen>
  );
}

/**
 * A failed refresh can come back as an Error value instead of a rejection. Throwing it keeps the
 * caller from starting anew with the old token, and brings up the alert.
 */
async function renewToken(): Promise<void> {
  const renewed = await mainTokenProvider.refresh();
  if (renewed instanceof Error) throw renewed;
}

/** The person goes back to where the terms, or the login, were opened. */
const leaveWithOpener = () => NavService.skipBack(2);

/** The health plan's own login. */
export const PellorLogin = mapNavigationToProps(Routes.PellorLogin, ['mode', 'onDone'])(withActivity(Login));
