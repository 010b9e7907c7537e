import type { Texts } from './text';

/** Subscriptions and their renewal. */
export const paymentTexts: Texts = {
  'billing.interval.annually': 'yearly',
  'billing.interval.every_intervals': 'every {{interval_count}} {{interval}}',
  'billing.interval.day': 'days',
  'billing.interval.week': 'weeks',
  'billing.interval.month': 'months',
  'billing.interval.year': 'years',
  'billing.interval.monthly': 'monthly',
  'billing.interval.quarterly': 'every three months',
  'payments.subscription_manage.auto_renew_dialog.activate.title': 'Renew your membership?',
  'payments.subscription_manage.auto_renew_dialog.cancel.title': 'Cancel the renewal?',
  'postzelkmd.subscription_upsell.discount_price': '{{currency}}{{price}}',
  'postzelkmd.subscription_upsell.first_months': 'To begin with',
  'postzelkmd.subscription_upsell.first_one_free': 'Your first month is free',
  'postzelkmd.subscription_upsell.original_price': '{{currency}}{{price}}',
  'postzelkmd.subscription_upsell.pay_now': 'You pay **{{currency}}{{price}}** today',
  'postzelkmd.subscription_upsell.price': 'After that **{{currency}}{{price_per_interval}}** a {{interval}}',
  'postzelkmd.subscription_upsell.this_not_insurance': 'This is not insurance.',
  'resolve.subscriptions.error.body': 'Please try again.',
  'resolve.subscriptions.error.title': 'We could not check your membership',
};

export const paymentLongTexts: Texts = {
  'payments.subscription_manage.auto_renew_dialog.activate.content':
    'Your membership goes on after **{{subscription_end_date}}** for {{subscription_price}}.',
  'payments.subscription_manage.auto_renew_dialog.cancel.content':
    'You keep your membership until **{{subscription_end_date}}**. After that you no longer pay {{subscription_price}}.',
};
