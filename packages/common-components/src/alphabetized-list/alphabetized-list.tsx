import { useCallback, useMemo, useRef, useState } from 'react';
import { SectionList, StyleSheet, type ViewToken } from 'react-native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import type { AnalyticsProperties } from '#/services/src/contracts/analytics';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { Screen } from '../screen/screen';
import { type SearchItem, titleOf } from '../search/search-item';
import { LEGEND_WIDTH, Legend } from './legend';
import { CELL_HEIGHT, groupByFirstLetter, HEADER_HEIGHT, type LetterSection, layOut } from './letter-sections';

export interface AlphabetizedListProps {
  data: SearchItem[];
  /** The list stays open: closing it is the opener's business. A method, so that the opener may name its own record. */
  onSelect?(entry: SearchItem): void;
  onRequestClose?: () => void;
  analyticsExtra?: AnalyticsProperties;
}

/** Everything that a search can find, under the letters of the alphabet. */
function AlphabetizedListView({ data, onSelect, onRequestClose, analyticsExtra }: AlphabetizedListProps) {
  const content = Container.getInstance(Ids.Content);
  const leave = useLeaveOwnRoute();
  const sections = useMemo(() => groupByFirstLetter(data, content.locale), [data, content.locale]);
  const track = (target: string) =>
    void Container.getInstance(Ids.Analytics).trackButtonPress(target, { ...analyticsExtra });

  const select = (entry: SearchItem) => {
    track(ButtonPressTargets.SELECT_ALPHABETICAL);
    onSelect?.(entry);
  };

  const close = () => {
    track(ButtonPressTargets.CANCEL_ALPHABETICAL);
    onRequestClose?.();
    leave();
  };

  const renderHeader = () => (
    <Header
      invert
      centerTitle={content.getString('search.results.header.viewAZList')}
      rightIconName="closeX"
      colorOverride={Color.GeneralPlaceholder}
      accessibilityLabelRightBtn={content.getString('common.close')}
      onRightIconPress={close}
    />
  );

  return (
    <Screen invert renderHeader={renderHeader}>
      <LetteredList sections={sections} onSelect={select} />
    </Screen>
  );
}

export const AlphabetizedList = mapNavigationToProps(Routes.AlphabetizedList, [
  'data',
  'onSelect',
  'onRequestClose',
  'analyticsExtra',
])(AlphabetizedListView);

function LetteredList({ sections, onSelect }: { sections: LetterSection[]; onSelect: (entry: SearchItem) => void }) {
  const list = useRef<SectionList<SearchItem, LetterSection>>(null);
  const [currentSection, setCurrentSection] = useState<string>();
  const letters = useMemo(() => sections.map(({ title }) => title), [sections]);
  const layout = useMemo(() => layOut(sections), [sections]);
  const followSection = useCallback(({ viewableItems }: { viewableItems: ViewToken[] }) => {
    const section: LetterSection | undefined = viewableItems[0]?.section;
    setCurrentSection(section?.title);
  }, []);

  return (
    <>
      <SectionList
        ref={list}
        sections={sections}
        keyExtractor={({ code }, index) => `${code}: ${index}`}
        getItemLayout={(_, index) => layout[index] ?? { index, offset: 0, length: 0 }}
        renderSectionHeader={({ section }) => <SectionHeader title={section.title} />}
        renderItem={({ item }) => <Cell item={item} onSelect={onSelect} />}
        onViewableItemsChanged={followSection}
        initialNumToRender={20}
        bounces={false}
        keyboardShouldPersistTaps="always"
        showsVerticalScrollIndicator={false}
      />
      <Legend
        sections={letters}
        currentSection={currentSection}
        onPress={(sectionIndex) => list.current?.scrollToLocation({ sectionIndex, itemIndex: 0, animated: false })}
      />
    </>
  );
}

function SectionHeader({ title }: { title: string }) {
  return (
    <View backgroundColor={Color.BackgroundNotChat} style={[styles.line, styles.header]}>
      <Text accessibilityRole="header" typo={Typography.SystemLabel} color={Color.GeneralPlaceholder}>
        {title}
      </Text>
    </View>
  );
}

function Cell({ item, onSelect }: { item: SearchItem; onSelect: (entry: SearchItem) => void }) {
  return (
    <Touchable accessibilityRole="button" style={[styles.line, styles.cell]} onPress={() => onSelect(item)}>
      <Text typo={Typography.SystemMedium} numberOfLines={1}>
        {titleOf(item.name)}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  line: { marginEnd: LEGEND_WIDTH, paddingStart: Spacing.margin },
  header: { height: HEADER_HEIGHT, justifyContent: 'flex-end', paddingBottom: Spacing.tight },
  cell: { height: CELL_HEIGHT, justifyContent: 'center' },
});
