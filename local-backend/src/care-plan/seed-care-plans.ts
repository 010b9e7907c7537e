/*
 * Builds three care plans around the moment passed in as `now`. Every date is an offset from it,
 * so the plans stand at the same distance from the present whenever they are made. The first plan
 * holds replaced entries beside the ones that took their place, tests with and without a result,
 * and open and finished tasks; the other two hold little more than a follow-up, one ahead and one
 * past. Entries refer to each other by id: `relatedTasks` must name a task of the same plan, and
 * tests ordered together share an `orderId`.
 */
import type { KeptCarePlan } from './care-plans';

/**
 * In milliseconds, as `now` must be too: 86,400,000. It is always 24 hours, so an offset across a
 * clock change lands an hour off in local time.
 */
const DAY = 24 * 60 * 60 * 1000;

/**
 * Gives a plan without entries a list for each kind, so that code which loops over or filters
 * them, as `withdraw` does with notes and tasks, meets an empty list instead of undefined.
 */
const EMPTY = { notes: [], prescriptions: [], labs: [], imagings: [], referrals: [], tasks: [] };

/** Ana's follow-up can be booked, Leo's is weeks away, and Maya's has lapsed. */
export function seedCarePlans(now: number): KeptCarePlan[] {
  // Negative counts lie in the past, positive ones ahead: `day(7)` is `now` plus 604,800,000, a
  // week on at the same time of day in UTC.
  const day = (fromToday: number) => now + fromToday * DAY;
  // 370 days are more than a year even when a leap day falls in between. The blood count's result,
  // three days later, is 367 days old and so still lies more than a year back.
  const lastYear = day(-370);
  return [
    {
      id: 'plan-blood-pressure',
      ownerId: 'ana',
      memberId: 'ana-member',
      caseId: 'case-visit-next-week',
      complaint: 'high-blood-pressure',
      status: 'active',
      followUp: { at: day(7), intentId: '201' },
      notes: [
        {
          id: 'note-1',
          at: lastYear,
          advice: [{ texts: ['Your blood pressure was 150 / 95. Less salt will help.'] }],
          isReplaced: true,
        },
        {
          id: 'note-2',
          at: day(-20),
          advice: [
            { texts: ['Measure your blood pressure every morning and write it down.'] },
            { texts: ['- Sit still for five minutes first.', '- Keep your arm at the height of your heart.'] },
          ],
        },
      ],
      prescriptions: [
        {
          id: 'prescription-1',
          at: lastYear,
          code: 'lisinopril-5',
          name: 'Lisinopril',
          dosage: '5 mg',
          quantity: '30 tablets',
          instructions: 'Take one tablet every morning.',
          isReplaced: true,
        },
        {
          id: 'prescription-2',
          at: day(-20),
          code: 'lisinopril-10',
          name: 'Lisinopril',
          dosage: '10 mg',
          quantity: '30 tablets',
          instructions: 'Take one tablet every morning, with or without food.',
        },
      ],
      labs: [
        {
          id: 'lab-1',
          at: day(-5),
          orderId: 'order-1',
          code: 'lipid_panel',
          name: 'Lipid panel',
          about: 'Shows the fats in your blood. Don’t eat for eight hours before the test.',
          performer: 'Quest',
        },
        {
          id: 'lab-2',
          at: day(-5),
          orderId: 'order-1',
          code: 'potassium',
          name: 'Potassium',
          about: 'Your medication can raise it.',
          performer: 'Quest',
        },
        {
          id: 'lab-3',
          at: day(-20),
          orderId: 'order-2',
          code: 'kidney',
          name: 'Kidney function',
          about: 'High blood pressure can harm the kidneys.',
          performer: 'Quest',
          resultAt: day(-17),
        },
        {
          id: 'lab-4',
          at: lastYear,
          orderId: 'order-3',
          code: 'blood_count',
          name: 'Blood count',
          about: 'Shows whether you have an infection or too little iron.',
          performer: 'LabCorp',
          resultAt: lastYear + 3 * DAY,
        },
      ],
      imagings: [],
      referrals: [{ id: 'referral-1', at: day(-20), specialist: 'Cardiologist' }],
      tasks: [
        {
          id: 'task-1',
          at: day(-20),
          subject: 'Walk half an hour a day',
          details: 'Five days a week. Two walks of fifteen minutes are just as good.',
          tags: ['Exercise'],
        },
        { id: 'task-2', at: day(-20), subject: 'Bring your readings to your visit', details: '', tags: [] },
        {
          id: 'task-blood',
          at: day(-5),
          subject: 'Have your blood drawn',
          details: '',
          tags: ['Tests'],
          relatedTasks: ['task-fast'],
        },
        { id: 'task-fast', at: day(-5), subject: 'Skip breakfast before the test', details: '', tags: ['Tests'] },
        { id: 'task-3', at: day(-20), subject: 'Buy a cuff for the upper arm', details: '', tags: [], isDone: true },
      ],
    },
    {
      id: 'plan-asthma',
      ownerId: 'ana',
      memberId: 'leo',
      caseId: 'case-child-visit',
      complaint: 'asthma',
      status: 'active',
      ...EMPTY,
      followUp: { at: day(40), intentId: '107' },
    },
    {
      id: 'plan-allergy',
      ownerId: 'ana',
      memberId: 'maya',
      caseId: 'case-maya-allergy',
      complaint: 'seasonal-allergy',
      status: 'active',
      ...EMPTY,
      followUp: { at: day(-45), intentId: '101' },
    },
  ];
}
