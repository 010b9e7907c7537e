import type { CommonSymptom } from '#/wire/src/home';
import { chooseRoad, type Road } from './choose-road';

const chats = [
  { _id: 'of-pink-eye', condition: 'pink_eye' },
  { _id: 'of-ed', condition: 'erectile_dysfunction' },
  { _id: 'of-anybody', condition: 'behavioral_health' },
];

test.each<[Partial<CommonSymptom>, boolean, Road]>([
  [{ code: 'erectile_dysfunction', url: 'u' }, false, { to: 'existing chat', chatId: 'of-ed' }],
  [{ code: 'behavioral_health', url: 'u' }, true, { to: 'mental health' }],
  [{ url: 'u' }, true, { to: 'address', url: 'u', isAdultsOnly: true }],
  [{ url: 'u', isSupportingPeds: true }, true, { to: 'address', url: 'u', isAdultsOnly: false }],
  [{ code: 'corona', shouldChooseChiefComplaint: true }, true, { to: 'chief complaint' }],
  [{ code: 'corona', isSupportingPeds: true }, true, { to: 'covid' }],
  [{ code: 'behavioral_health' }, false, { to: 'behavioral health' }],
  [{ isSupportingPeds: true }, true, { to: 'member selection' }],
  [{ isSupportingPeds: true }, false, { to: 'interview' }],
  [{}, true, { to: 'interview' }],
])('%p, for a family: %s', (entry, isFamilyMode, road) => {
  expect(chooseRoad({ code: 'pink_eye', name: '', subtitle: '', ...entry }, isFamilyMode, chats)).toEqual(road);
});
