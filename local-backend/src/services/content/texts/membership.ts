/*
 * Provides the wording for checkout, coupons, renewal and employer-paid membership, split into
 * short labels and longer sentences. Most entries are language pairs, but the revised_cancel.url
 * entry is a plain string, put together from BACKEND once when the module loads and the same for
 * both languages. It belongs with revised_cancel.content in the long table, which announces that
 * page, so change them together. Placeholder spelling differs between the tables: {{employerName}}
 * in the short one, {{employer_name}} in the long one. They are not interchangeable.
 */
import { BACKEND } from '../backend-address';
import type { Texts } from './text';

/** The membership that a member has, and the offers that lead to one. */
export const membershipTexts: Texts = {
  'payments.chat_today_free': { en: 'You can chat with a clinician today for free.', es: 'Hoy puede chatear gratis.' },
  'payments.checkout.processingError': {
    en: 'Processing error',
    es: 'Error al procesar el pago',
  },
  'payments.checkout.unableToProcessPayment': {
    en: 'Check your card and try again.',
    es: 'Revise su tarjeta e inténtelo de nuevo.',
  },
  'payments.checkout.yourOrder': { en: 'Your order', es: 'Su pedido' },
  'payments.checkout.yourTotal': { en: 'Total due now', es: 'Total a pagar ahora' },
  'payments.coupon_applied': { en: 'Your code is valid.', es: 'El código es válido.' },
  'payments.coupon_not_found': { en: 'We do not know this code.', es: 'No conocemos este código.' },
  'payments.coupon_placeholder': { en: 'Code', es: 'Código' },
  'payments.ending_in': { en: 'ending in', es: 'terminada en' },
  'payments.goToChat': { en: 'Go on', es: 'Continuar' },
  'payments.good_news': { en: 'Good news!', es: '¡Buenas noticias!' },
  'payments.gotACouponQuestion': { en: 'Got a coupon?', es: '¿Tiene un cupón?' },
  'payments.offers.checkoutCtaText': { en: 'Pay', es: 'Pagar' },
  'payments.offers.checkoutTitle': { en: 'Checkout', es: 'Pago' },
  'payments.optional_coupon': { en: 'Coupon (optional)', es: 'Cupón (opcional)' },
  'payments.subscription_manage.activate_renewal_cta': { en: 'Renew my membership', es: 'Renovar mi membresía' },
  'payments.subscription_manage.auto_renew_dialog.revised_cancel.url': `${BACKEND}/pages/membership/cancel`,
  'payments.subscription_manage.cancel_renewal_cta': { en: 'Cancel the renewal', es: 'Cancelar la renovación' },
  'payments.subscription_manage.subscription_description': { en: 'Membership', es: 'Membresía' },
  'payments.subscription_manage.your_subscription': { en: 'Your subscription', es: 'Su suscripción' },
  'payments.subscription_manage.zelkmd.title': {
    en: 'Doctor chat subscription',
    es: 'Suscripción al chat médico',
  },
  'payments.voucher.employerCodeSuccess': {
    en: '{{employerName}} pays for your membership until {{expiresAt}}.',
    es: '{{employerName}} paga su membresía hasta el {{expiresAt}}.',
  },
};

/**
 * Describes what happens at the end of the paid period, with one text per case: renewal, no
 * renewal, or a plan paid by an employer. {{subscription_end_date}} serves two meanings: with May
 * 1 and $20 the first case reads "Renews on May 1 for $20.", while the second says that membership
 * ends on May 1. Employer plans use {{employer_plan_end_date}} instead and mention no price to the
 * member.
 */
export const membershipLongTexts: Texts = {
  'payments.subscription_manage.auto_renew_dialog.revised_cancel.content': {
    en: 'You keep your membership until {{subscription_end_date}}. After that you no longer pay {{subscription_price}}. The next page takes your request.',
    es: 'Conserva su membresía hasta el {{subscription_end_date}}. Después ya no paga {{subscription_price}}. La página siguiente recibe su solicitud.',
  },
  'payments.subscription_manage.auto_renewal_description': {
    en: 'Renews on **{{subscription_end_date}}** for {{subscription_price}}.',
    es: 'Se renueva el **{{subscription_end_date}}** por {{subscription_price}}.',
  },
  'payments.subscription_manage.could_not_complete_operation': {
    en: 'We could not complete this operation at the moment. Please try again later.',
    es: 'No pudimos completar esta operación en este momento. Inténtelo de nuevo más tarde.',
  },
  'payments.subscription_manage.employer_plan_description': {
    en: '{{employer_name}} pays for your membership.',
    es: '{{employer_name}} paga su membresía.',
  },
  'payments.subscription_manage.employer_plan_exipration': {
    en: 'The plan ends on **{{employer_plan_end_date}}**.',
    es: 'El plan termina el **{{employer_plan_end_date}}**.',
  },
  'payments.subscription_manage.subscription_ending_description_no_renewal': {
    en: 'Your membership ends on **{{subscription_end_date}}** and does not renew.',
    es: 'Su membresía termina el **{{subscription_end_date}}** y no se renueva.',
  },
};
