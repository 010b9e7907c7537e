/*
 * Checks that text typed by a member or clinician reaches the screen character for character, with
 * nothing taken as Markdown, HTML or a placeholder. Each sample is drawn in all of the places at
 * once, through the chat's own message conversion or the care plan's note components, and is
 * looked up in each place separately. The same sample then goes through the chat summary and the
 * care plan item screen. Web and email addresses are the one exception: they must become links,
 * with their wording unchanged.
 */
import { screen, within } from '@testing-library/react-native';
import type { ComponentType, ReactElement } from 'react';
import { View } from 'react-native';
import { DoctorNotesContent } from '#/care-plan/src/plan/item-cards';
import type { BubbleProps } from '#/chat/src/chat-infra/messages/bubble-props';
import { convertMessages } from '#/chat/src/chat-infra/messages/convert-messages';
import { getMessageComponent, registerMessageTypes } from '#/chat/src/chat-infra/messages/registry';
import { answer } from '#/chat/src/chat-messages/answer/answer-message';
import { text as textMessage } from '#/chat/src/chat-messages/text/text-message';
import type { CanvasType } from '#/chat/src/constants';
import { NavService } from '#/navigation/src/nav-service';
import { fakeLayoutDirection } from '#/platform/src/layout-direction/fake';
import { InfoItemType } from '#/services/src/enumerations/info-item-type';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import type { ServerMessage } from '#/wire/src/chat';
import { ClinicianNote } from '../care-plan-tab/clinician-note';
import { getTextRepresentation } from '../store/chats/message-summary';

// The bubbles below are looked up by message type, and the lookup's result is used without a
// check, so both types must be registered before anything is drawn.
registerMessageTypes({ answer, text: textMessage });

const SOURCE = 'virtual_doctor';
const DATE = '2026-03-05';

/**
 * Takes the path of a real server message: convert first, then draw whatever comes out. One
 * message may give several bubbles, hence the array.
 */
function bubble(message: ServerMessage, isUser: boolean): ReactElement[] {
  const chat = { isUser, skipAnimation: true, footerModel: { chatEngine: {} } };
  // The chat's values are spread last, so isUser from the caller wins over one set by the
  // conversion. Object() returns any, which lets this partial set of props pass the type check.
  return convertMessages([message]).map((converted) => drawBubble(Object({ ...converted, ...chat })));
}

function drawBubble<Type extends CanvasType>(props: BubbleProps<Type>) {
  const Bubble: ComponentType<BubbleProps<Type>> = getMessageComponent<Type>(props.type)!;
  return <Bubble key={props.runtimeId} {...props} />;
}

/** Wherever the words of a member or a clinician are read. */
const places: Record<string, (text: string) => ReactElement | ReactElement[]> = {
  'a clinician’s bubble': (text) => bubble({ type: 'text', source: SOURCE, data: { text } }, false),
  'the member’s bubble': (text) => bubble({ type: 'text', source: SOURCE, data: { text } }, true),
  'what a chat began with': (text) => bubble({ type: 'text', data: { text } }, true),
  'a typed answer': (text) => bubble({ type: 'answer', data: { value: text, display: text } }, true),
  'a text among chosen answers': (text) => bubble({ type: 'answer', data: { value: ['1'], display: text } }, true),
  'the clinician’s note': (note) => (
    <ClinicianNote note={{ note, createdDate: DATE, lastModifiedDate: DATE, lastModifiedBy: { name: 'Nina Patel' } }} />
  ),
  'a note in a chat’s care plan': (content) => (
    <DoctorNotesContent note={{ id: '1', provider: 'Nina Patel', created: DATE, content }} />
  ),
};

/**
 * By default the library trims text and collapses runs of whitespace before comparing. Returning
 * the text untouched makes the sample with leading spaces and three line breaks match only if all
 * of them survive.
 */
const asWritten = { normalizer: (text: string) => text };

beforeEach(() => logIn('ana'));
// The test switches the direction to right-to-left, and this keeps that from leaking into the next
// one.
afterEach(() => fakeLayoutDirection.reset());

/**
 * The second item lists the links expected, in order of appearance. Without it the text must give
 * none, as in the row with phone numbers.
 */
const TEXTS: Array<[written: string, links?: string[]]> = [
  ['Please take 1*500 mg paracetamol and 2*200 mg ibuprofen'],
  ['5~~10 mg, not 5~~15 mg'],
  ['> 39.5 °C: see a doctor'],
  ['<5 mg & >2 mg, &lt; 3'],
  ['[Morning]: 2'],
  ['[x] taken [ ] left, [2](after food)'],
  ['1__2__3 and _one_ *two*'],
  ['take `2` \\* 3 \\ day'],
  ['#3 today\n# 4 tomorrow'],
  ['4) rest\n5) drink\n7. call'],
  ['- 2 in the morning\n+ 1 at night\n---\n***'],
  ['    two tablets\n\n\n  and water  '],
  ['Hello {{name}}, {{localTime}}'],
  ['amoxicillin-clavulanate.It helps.Take it twice daily.No food'],
  ['Call (617) 555-0100 or +1 617 555 0101'],
  ['Write to first__last__x@clinic.com.', ['first__last__x@clinic.com']],
  ['See https://a.example/b__c*d, or cdc.gov.', ['https://a.example/b__c*d', 'cdc.gov']],
];

test.each(TEXTS)('%j reads as it was written, everywhere', async (text, links = []) => {
  // Where a service's text gets a mark of its direction.
  fakeLayoutDirection.isRTL = true;
  await renderScreen(
    <View>
      {Object.entries(places).map(([place, draw]) => (
        <View key={place} testID={place}>
          {draw(text)}
        </View>
      ))}
    </View>,
  );
  for (const place of Object.keys(places)) {
    // Searching inside one place at a time keeps a correct text elsewhere from hiding a place that
    // has altered it.
    const there = within(screen.getByTestId(place));
    // The place is part of the compared value so that a failure names it.
    expect([place, there.queryAllByText(text, asWritten)]).not.toEqual([place, []]);
    // A link's children are joined first, so an address drawn in several pieces still compares as
    // one string.
    expect([place, there.queryAllByRole('link').map(({ children }) => children.join(''))]).toEqual([place, links]);
  }
  expect(getTextRepresentation({ type: 'text', source: SOURCE, data: { text }, _id: '1' })).toBe(text);

  const task = { type: InfoItemType.TASK, title: 'Medication', description: text };
  await settle(() => NavService.navigate(Routes.CarePlanItemInfoScreen, task));
  expect(screen.getAllByText(text, asWritten)).not.toEqual([]);
});
