import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import type { KeyAfter } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { runtimeKey } from '#/services/src/runtime-key';
import type { GenericSearchParams } from '../generic-search/generic-search-params';
import { codedSections, type SectionKind } from './coded-sections';
import {
  type CodedSection,
  filterOutExcludedSectionItems,
  filterOutSelectedItems,
  type HistoryItem,
  isNoneItem,
  mapContentValues,
  NONE_ITEMS,
} from './history-items';
import { MedicalHistorySection } from './medical-history-section';
import { MedicalHistoryUnifiedSection } from './medical-history-unified-section';
import type { RowItem, SectionProps } from './section-props';

const PAGE_SIZE = 20;

type CodedSectionProps = SectionProps<HistoryItem[]> & { section: CodedSection };

/** Allergies, chronic conditions, family history, medications or surgeries: a list that a search adds to. */
export function CodedSectionContainer(props: CodedSectionProps) {
  const { section, data, onChange, onSave, isCompleted, isSaving, isLoading, isEditable } = props;
  const { texts, icon } = codedSections[section];
  const text = textsOf(section);
  const items = filterOutExcludedSectionItems(data).map(
    (item, index): RowItem => ({
      // Records from a hospital may repeat a code, or have none.
      key: `${item.code}-${index}`,
      title: nameOf(item, section) || (section === 'allergies' ? `Code: ${item.code ?? ''}` : ''),
      status: item.status,
      isActionEnabled: !item.isSaved && isEditable && !isSaving,
      actionTitle: text('removeButtonTitle', 'Remove'),
      actionCallback: () => onChange(data.filter((other) => other.isSaved || other.code !== item.code)),
    }),
  );
  const shared = {
    title: text('title', texts.title),
    items,
    isLoading,
    hasLoadedEmptyItem: data.some(isNoneItem),
    onAdd: () => openSearch(props),
  };

  if (props.isUnifiedSection) {
    return (
      <MedicalHistoryUnifiedSection
        {...shared}
        isEditable={isEditable && !isSaving}
        isLast={props.isLast}
        onSelectNone={() => onChange([NONE_ITEMS[section]])}
      />
    );
  }
  return (
    <MedicalHistorySection
      {...shared}
      {...{ isCompleted, isSaving, isEditable }}
      iconComponent={icon}
      emptyTitle={text('emptyTitle', texts.emptyTitle)}
      description={text('description', texts.description)}
      addButtonTitle={text('addButtonTitle', 'Add')}
      saveButtonTitle={text('saveButtonTitle', 'I’m done')}
      noneButtonTitle={text('noneButtonTitle', texts.noneButtonTitle)}
      isMissingInfo={props.isError}
      onSave={() => (isCompleted ? onChange : onSave)(data.length > 0 ? data : [NONE_ITEMS[section]])}
    />
  );
}

function openSearch({ section, data, onChange, isUnifiedSection }: CodedSectionProps): void {
  const content = Container.getInstance(Ids.Content);
  const { texts, fetchResults, isPaged, common } = codedSections[section];
  const text = textsOf(section);
  const commonItems = common?.isOffered() ? common.items.map(([code, display]) => ({ code, display })) : [];

  // Closing the search counts as saving in it. An empty selection leaves "None" as it was.
  const takeSelection = (selection: HistoryItem[]) => {
    NavService.back();
    if (selection.length === 0) onChange(data.filter(isNoneItem));
    else onChange(section === 'medications' ? selection : mapContentValues(selection, content));
  };

  const search: GenericSearchParams<HistoryItem> = {
    title: text('searchTitle', texts.searchTitle),
    searchInputPlaceholder: text('searchInputPlaceholder', texts.searchTitle),
    fetchResults: (query, offset) => fetchResults(query, offset, PAGE_SIZE),
    pageSize: isPaged ? PAGE_SIZE : undefined,
    itemExtractor: (item) => ({ id: item.code, title: nameOf(item, section), isRemovable: !item.isSaved }),
    selected: filterOutExcludedSectionItems(data),
    showInitiallySelectedItems: isUnifiedSection,
    isMultiSelect: true,
    isAZDisabled: true,
    accessoryBarModeEnabled: true,
    commonSearchItems: filterOutSelectedItems(commonItems, data),
    commonItemsLabel: common && content.getString(...common.label),
    saveLabel: text('searchSaveTitle', 'Save'),
    onSelected: takeSelection,
    onCancel: takeSelection,
  };
  NavService.navigate(Routes.GenericSearch, search, section);
}

function textsOf(section: CodedSection) {
  return (name: KeyAfter<SectionKind['prefix']>, defaultText: string) =>
    Container.getInstance(Ids.Content).getString(`${codedSections[section].prefix}${name}`, defaultText);
}

/** The name of a medication is never a content key. */
function nameOf({ display = '' }: HistoryItem, section: CodedSection): string {
  if (!display || section === 'medications') return display;
  return Container.getInstance(Ids.Content).getString(runtimeKey(display), display);
}
