import type { Section } from '../read-section';
import { DisplayItem } from './display-item';
import { SectionBody, SectionTitle } from './section-parts';

export function SectionVerticalList({ data: { title, items, itemsType } }: { data: Section }) {
  return (
    <SectionBody>
      <SectionTitle title={title} />
      {items.map((item) => (
        <DisplayItem key={item.title} variant={itemsType} {...item} />
      ))}
    </SectionBody>
  );
}
