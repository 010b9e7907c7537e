import type { PTTRecord } from '#/wire/src/ptt';

/** The pages on one condition: an overview, its symptoms, and how long it lasts. */
export function createConditionPages(conditionId: string): PTTRecord {
  const name = conditionId.charAt(0).toUpperCase() + conditionId.slice(1).replaceAll('_', ' ');
  return {
    conditionId,
    plm: 18400,
    headerTitle: name,
    headerSubTitle: 'What people like you had',
    headerDescription: `**${name}** usually gets better with rest.`,
    headerDescriptionSubtitle: 'See a clinician if it gets worse.',
    results: [
      {
        type: 'menu',
        symptomText: `${name} affects many people every year.`,
        readMoreButtonText: 'Read more',
        readLessButtonText: 'Read less',
        whatNextTitle: 'What next?',
        components: [
          {
            type: 'tldr',
            content: [
              { id: 1, text: { value: 'Symptoms' } },
              { id: 2, text: { value: 'Recovery' } },
            ],
          },
        ],
      },
      {
        type: 'symptom',
        symptomHeader: 'Symptoms',
        mySymptomsTitle: 'Yours',
        mySymptoms: [{ code: 'cough', name: 'Cough' }],
        potentialSymptomTitle: 'Others',
        potentialSymptoms: [{ code: 'fever', name: 'Fever' }],
      },
      {
        type: 'recovery',
        recoveryHeader: 'Recovery',
        recoveryTitle: 'Most people feel well again within',
        condition: name,
        range: [3, 10],
        position: 1,
        hours: 'hours',
        days: 'days',
        weeks: 'weeks',
        months: 'months',
        years: 'years',
        lifetime: 'lifetime',
      },
    ],
  };
}
