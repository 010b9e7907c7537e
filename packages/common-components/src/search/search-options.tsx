import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import type { ContentContext } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { toPlainText } from '#/utils/src/text/to-plain-text';
import { IntentType } from '#/wire/src/search';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { SymptomIcon } from '#/zelkui/src/symptom-icon/symptom-icon';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ResultRow } from './result-row';
import { type SearchItem, titleOf } from './search-item';

/** A row is drawn with the fields of its result. */
export interface OptionProps extends SearchItem {
  index: number;
  onSelect: (index: number) => void;
  contentContext?: ContentContext;
  iconURI?: string;
  withChevron?: boolean;
}

/** The plain row of a typed search. */
export function SearchOption({ name, subtitle, iconURI, withChevron, index, onSelect }: OptionProps) {
  const title = titleOf(name);
  const hints = Array.isArray(name) ? name.slice(1) : [];
  return (
    <ResultRow testID={title ? optionTestId(title) : undefined} onPress={() => onSelect(index)}>
      {!!iconURI && (
        <View style={styles.picture}>
          <SymptomIcon uri={iconURI} size={60} />
        </View>
      )}
      <View style={styles.texts}>
        <Markdown isLabel typo={Typography.BodyMobile}>
          {title}
        </Markdown>
        {!!subtitle && (
          <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
            {subtitle}
          </Text>
        )}
        {hints.map((hint) => (
          <Markdown key={hint} testID={hint} typo={Typography.InfoInfo} color={Color.TextSecondary}>
            {hint}
          </Markdown>
        ))}
      </View>
      {withChevron && <Icon name="chevron" flipRTL color={Color.TextSecondary} />}
    </ResultRow>
  );
}

/** A result without a picture of its own gets the one that the content has for its code. */
export function SymptomSearchOption(props: OptionProps) {
  return <SearchOption {...props} iconURI={props.iconURL || pictureOf(props)} />;
}

export function PrescribableSearchOption(props: OptionProps) {
  return <SearchOption {...props} />;
}

export function MedicineSearchOption(props: OptionProps) {
  return <SearchOption {...props} />;
}

export function OptionWithGroups({ name = '', index, onSelect }: OptionProps) {
  const texts = [name].flat();
  return (
    <ResultRow
      accessibilityRole={undefined}
      testID={optionTestId(texts.join('_'))}
      style={styles.low}
      onPress={() => onSelect(index)}
    >
      <Text>{texts.join(' ')}</Text>
    </ResultRow>
  );
}

function optionTestId(title: string): string {
  return toPlainText(`option+${title.toLowerCase()}`);
}

function pictureOf({ code, type, contentContext }: OptionProps): string | undefined {
  if (!code) return undefined;
  const content = Container.getInstance(Ids.Content);
  const [entry, name] = type === IntentType.Condition ? ['condition', 'svg'] : ['symptom', 'svgImage'];
  return content.getImageUrl(content.getFields({ type: entry, code, contentContext })?.[name]);
}

const styles = StyleSheet.create({
  picture: { width: 75, alignItems: 'flex-start' },
  texts: { flex: 1, gap: Spacing.tight },
  low: { minHeight: 44, paddingVertical: 15 },
});
