import { CARD_IS_VALID, CARD_NOT_VALID, getCardValidity } from '#/payments/src/payment-methods/card-validity';
import { dayjs } from '#/utils/src/dates/dayjs';
import { learnServiceTime } from '#/utils/src/dates/service-time';
import { isUnpaid } from './get-zelk-md-subscription';

afterEach(() => learnServiceTime(new Date()));

test.each([
  ['right', 0, true, CARD_NOT_VALID],
  ['a month ahead', 31, false, CARD_IS_VALID],
])(
  'on a phone whose clock is %s, a period and a card end by the services’ time',
  (_, daysAhead, hasEnded, validity) => {
    learnServiceTime(dayjs().subtract(daysAhead, 'day').toDate());
    const yesterday = dayjs().subtract(1, 'day').unix();
    expect(isUnpaid({ cancel_at_period_end: false, current_period_end: yesterday })).toBe(hasEnded);
    const lastMonth = dayjs().startOf('month').subtract(1, 'day');
    expect(getCardValidity({ exp_month: lastMonth.month() + 1, exp_year: lastMonth.year() })).toBe(validity);
  },
);
