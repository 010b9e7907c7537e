/*
 * Shows groups of the health profile in the chat and moves on to the next with each answer. No
 * progress is stored: the title in the message that was answered tells where the member is.
 */
import type { Chat } from '../../../chats/chat';
import { type Said, say } from '../../../chats/say';
import { type Sendable, words } from '../../../clinician/sendable';
import { healthRecords, shownProfile } from '../../../profile/health-records';

/**
 * The titles have to match those of the shown profile, and their order is the order of the review.
 */
const GROUPS = ['General information', 'Allergies'];

/** The member looks over two groups of the health profile, one after the other. */
export const profileReview: Sendable = {
  name: 'profile-review',
  label: 'Form: review of the health profile',
  say: (chat) => [words('Please check that this is up to date.'), review(chat, GROUPS[0])],
  hear(chat, { question_info }) {
    const confirmed = chat.messages.find(({ _id }) => _id === question_info?.question_id);
    const { title } = Object(confirmed?.data);
    // What was filled in there stays to be read.
    if (confirmed) confirmed.data = review(chat, title).data;
    // After the first group, index 0, comes index 1; after "Allergies" index 2 is undefined, and
    // the review ends. If the message isn't found, indexOf gives -1 and the review starts again
    // with the first group.
    const next = GROUPS[GROUPS.indexOf(title) + 1];
    return [next ? review(chat, next) : words('Thank you, that is all I need.')];
  },
};

/**
 * The group is cloned, so the message doesn't change along with the record. A title without a
 * group leaves data undefined.
 */
function review({ memberId }: Chat, title: string | undefined): Said {
  const group = shownProfile(healthRecords.get(memberId)).items.find((candidate) => candidate.title === title);
  return say({
    type: 'preShareMe',
    member_id: memberId,
    required_fields: { height: true, weight: true },
    data: group && { ...structuredClone(group), variant: 'editable', confirm_button_title: 'That is right' },
  });
}
