/*
 * Completes the container with the services that belong to the running app, such as the camera,
 * login and payments. The plain registrations are imported first, and imports are evaluated in
 * order, so those services are already known while the modules below load. The rest happens once,
 * as a side effect of the import.
 */
import './plain-registrations';

import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { paymentBridge } from '../payments/payment-bridge';
import { paymentHandlerProvider, paymentSideEffect } from '../payments/payment-requests';
import { camera } from '../services/camera/camera';
import { imageWizard } from '../services/chat/image-wizard';
import { QuestionFooterBridge } from '../services/chat/question-footer-bridge';
import { accessibilityManager } from '../services/device/accessibility-manager';
import { ATTImpl } from '../services/device/att-impl';
import { HomeButtonsBridge } from '../services/home/home-buttons-bridge';
import { AuthenticationBridge } from '../services/login/authentication-bridge';
import { navigateToLogin } from '../services/login/navigate-to-login';
import { SignupEmailUtilBridge } from '../services/login/signup-email-util-bridge';
import { SignupPhoneUtilBridge } from '../services/login/signup-phone-util-bridge';
import { UnifiedLoginUtilBridge } from '../services/login/unified-login-util-bridge';
import { init as registerContent } from '../utils/contentful/content-provider';

/**
 * A constant of this module's own, as the plain registrations do not export theirs.
 */
const singleton = { lifetime: 'singleton' } as const;

// Which implementation stands behind each service. One line a service; the entry loads this module first.
registerContent();
// Wrapped in an object, so callers fetch the service and then call login on it.
Container.registerProvider(Ids.NavigateTo, () => ({ login: navigateToLogin }));
Container.registerProvider(Ids.ImageWizard, () => imageWizard, singleton);
// Built anew by the function, with no lifetime given, like the other bridges below. State that has
// to last should live outside such an object.
Container.registerProvider(Ids.QuestionFooterSideEffectHandler, () => new QuestionFooterBridge());
Container.registerProvider(Ids.SignupEmailUtil, () => new SignupEmailUtilBridge());
Container.registerProvider(Ids.Authentication, () => new AuthenticationBridge());
Container.registerProvider(Ids.SignupPhoneUtil, () => new SignupPhoneUtilBridge());
Container.registerProvider(Ids.AccessibilityManager, () => accessibilityManager, singleton);
Container.registerProvider(Ids.ATT, () => new ATTImpl());
Container.registerProvider(Ids.UnifiedLoginUtil, () => new UnifiedLoginUtilBridge());
Container.registerProvider(Ids.HomeButtonsProvider, () => new HomeButtonsBridge());
// The camera and the payment services below are objects their modules already hold, so each fetch
// leads to the same one although no lifetime is given.
Container.registerProvider(Ids.Camera, () => camera);
Container.registerProvider(Ids.Payment, () => paymentBridge);
// This one and the next come from the same module, while the service above has one of its own; a
// change to payment requests can touch both.
Container.registerProvider(Ids.PaymentHandlerProvider, () => paymentHandlerProvider);
Container.registerProvider(Ids.PaymentSideEffect, () => paymentSideEffect);
