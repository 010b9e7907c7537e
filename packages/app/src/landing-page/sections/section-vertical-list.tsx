import type { Section } from '../read-section';
import { DisplayItem } from './display-item';
import { SectionBody, SectionTitle } from './section-parts';

export function SectionVerticalList({ data: { title, items, itemsType } }: { data: Section }) {
  return (
    <SectionBody>
      <SectionTitle title={title} />
      {items.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: items have no id, may share a title, and never move.
        <DisplayItem key={index} variant={itemsType} {...item} />
      ))}
    </SectionBody>
  );
}
