/*
 * Answers from what is prescribed in the chat, read anew at each press, and falls back where
 * nothing is.
 */
import { prescribedIn } from '../../care-plan/care-plans';
import { medicines } from '../../conditions/profiles/medicines';
import { pharmacyRequest } from '../sendables/pharmacy-request';
import { medicineFor } from './medicines';
import type { Topic } from './topic';

/** About what was renewed or prescribed, by the care plan. */
export const refillTopics = {
  pickUp: {
    question: 'When and where can I pick it up?',
    answer({ chat }) {
      // Only the first prescription decides on the pharmacy, even where there are several.
      const [prescription] = prescribedIn(chat);
      if (!prescription)
        return ['Nothing is prescribed so far. Pick up what I prescribe once it stands in your care plan.'];
      // Without a pharmacy the member is asked to choose one, as there is no name to put into the
      // text.
      if (!prescription.pharmacy) return pharmacyRequest;
      return [`At ${prescription.pharmacy.name}, most often within a few hours. Call them before you go.`];
    },
  },
  use: {
    question: { adult: 'How do I take it?', child: 'How does {{name}} take it?' },
    answer(asked) {
      const list = prescribedIn(asked.chat).map(
        ({ name, dosage, instructions }) => `- **${name} ${dosage}:** ${instructions}`,
      );
      // The lines are joined into a single text, since answerOn puts a blank line between texts,
      // which would pull the list apart. An empty list leaves the question to medicineFor.
      return list.length ? [list.join('\n'), 'Your pharmacist goes through it with you.'] : medicineFor(asked);
    },
  },
  sideEffects: {
    question: { adult: 'What if it doesn’t agree with me?', child: 'What if it doesn’t agree with {{name}}?' },
    answer: () => [medicines.medication_side_effect.course.treatment],
  },
} satisfies Record<string, Topic>;
