import { configuration } from '#/utils/src/configuration/configuration';
import { EXCLUSIVE_ETHNICITY, type ProfileOption } from '#/wire/src/profile';
import type { Store } from '../store';
import { ExclusiveSelection } from './exclusive-selection';
import { generalQuestion, sendAnswer, trySaving } from './general-information';

export class GeneralEthnicityModel {
  readonly ethnicityOptions: ProfileOption[];
  readonly selection = new ExclusiveSelection<unknown>(
    (value) => value === (configuration.get('ZELK_ONTOLOGY_NAMESPACE') ?? '') + EXCLUSIVE_ETHNICITY,
  );

  constructor(readonly store: Store) {
    const question = generalQuestion(store, 'ethnicity');
    this.ethnicityOptions = question?.options ?? [];
    this.selection.replace(Array.isArray(question?.value) ? question.value : []);
  }

  onEthnicitySubmit(): Promise<boolean> {
    return trySaving(async () => {
      await sendAnswer(this.store.metadata.member_id, 'ethnicity', this.selection.values);
      await this.store.fetchSectionData();
    });
  }
}
