import { reasonsForCare } from '../../catalogue/reasons-for-care';
import { complaints } from '../../interviews/complaints';
import { general } from '../../interviews/complaints/general';

test('every complaint with questions of its own can be found', () => {
  const findable = reasonsForCare.filter(({ isUnlisted }) => !isUnlisted).map(({ code }) => code);
  expect(complaints.map(({ code }) => code).filter((code) => !findable.includes(code))).toEqual([general.code]);
});
