/*
 * Welcomes a member with a text that depends on the chat's stage, then gives the screen's place to
 * the chat. The route key is read from context while rendering, because hooks can't be called in
 * the press handler.
 */
import { NavigationRouteContext } from '@react-navigation/core';
import { useContext } from 'react';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { replaceOwnRoute } from '#/navigation/src/leave-own-route';
import type { ParamsOf } from '#/navigation/src/route-params';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Notice } from './notice';

function TreatmentWelcome({ chatId, chatStage }: ParamsOf<typeof Routes.TreatmentWelcomeScreen>) {
  const key = useContext(NavigationRouteContext)?.key;
  // Any stage but 'preshare', a missing one included, falls back to 'treatment', so the content
  // keys below are limited to two sets.
  const stage = chatStage === 'preshare' ? 'preshare' : 'treatment';
  const getStarted = () => {
    // Tracking isn't awaited, so a slow report doesn't hold up the chat.
    void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.TREATMENT_WELCOME_GET_STARTED);
    replaceOwnRoute(key, Routes.AppChat, { chatId });
  };
  return (
    <Notice
      hasHeader={false}
      icon="treatmentWelcomeIllustration"
      texts={`treatment.welcomeScreen.${stage}`}
      body={Container.getInstance(Ids.Content).getString(`treatment.welcomeScreen.${stage}.body`)}
      onPress={getStarted}
    />
  );
}

/** Greets a member who asked for a treatment on the website, and leads on to the chat about it. */
export const TreatmentWelcomeScreen = mapNavigationToProps(Routes.TreatmentWelcomeScreen, ['chatId', 'chatStage'])(
  TreatmentWelcome,
);
