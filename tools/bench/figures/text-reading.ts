import { deepEqual } from 'node:assert/strict';
import { Content } from '#/app/src/utils/contentful/content';
import { drelmContentful } from '#/app/src/utils/contentful/content-store';
import type { RuntimeKey } from '#/services/src/contracts/content';
import { runtimeKey } from '#/services/src/runtime-key';
import { memberProvider } from '#/utils/src/members/member-provider';
import type { Figure } from '../figure';
import { ratio } from '../ratio';

const ENTRIES = 5000;
const keys = Array.from({ length: ENTRIES / 2 }, (_, index) => runtimeKey(`screen.text.${index}`));
const variables = { count: 3, unit: 'days' };

/** Texts for a child, each with a name and two variables to fill, as the screens of a visit read them. */
export const textReading: Figure = {
  name: `reading a text of ${ENTRIES}`,
  aim: '3',
  async measure() {
    const entries = keys.flatMap((key, index) => [
      entry('appStrings', key, `${index}: take it for {{count}} {{unit}}, {{dependent_member_name}}.`),
      entry('pedsAppStrings', key, `${index}: {{dependent_member_name}} takes it for {{count}} {{unit}}.`),
    ]);
    drelmContentful.updateData(entries, [entry('asset', 'any', '')]);
    memberProvider.activeMember = {
      id: 'kim',
      name: 'Kim',
      is_main_member: false,
      age: 7,
      age_group: 'child',
      color: '#3366cc',
    };
    const content = new Content();

    const templates = new Map(
      keys.map((key, index) => [
        key,
        ({ name, count, unit }: Record<string, unknown>) => `${index}: ${name} takes it for ${count} ${unit}.`,
      ]),
    );
    const read = (key: RuntimeKey) => content.getString(key, '', variables);
    const readPlainly = (key: RuntimeKey) => templates.get(key)?.({ name: 'Kim', ...variables });
    deepEqual(keys.map(read), keys.map(readPlainly));
    const times = await ratio(
      () => keys.forEach(read),
      () => keys.forEach(readPlainly),
    );
    return `${times} times a map look-up with a template`;
  },
};

function entry(type: string, key: string, value: string) {
  return {
    sys: { id: `${type}.${key}`, type: 'Entry', contentType: { sys: { id: type } } },
    fields: { key: { 'en-US': key }, value: { 'en-US': value } },
  };
}

if (require.main === module) void textReading.measure().then(console.log);
