import type { GenericSearchParams } from '#/common-components/src/generic-search/generic-search-params';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { readFlag } from '#/utils/src/feature-flags/read-flag';
import { findByText } from '#/utils/src/text/search';
import type { ServerOption } from '#/wire/src/messages/question';
import { resolveAppString } from '../../chat-messages/question/question-options';
import { ChatStrings } from '../chat-strings';
import type { Launcher } from './launch-options';

/** Lets the member choose any number of a question's options, or of all symptoms, by searching. */
export const searchOptionsWizard: Launcher = ({ onDone, onCancel, options = [], memberId }) => {
  const useRemoteSearch = readFlag('enable-algolia-symptoms-search', false);
  const search = getDefaultSearchParams(onDone, onCancel, options, useRemoteSearch, memberId);
  // The chat itself may have been opened from a search.
  NavService.navigateToNewInstance(Routes.GenericSearch, search);
};

export function getDefaultSearchParams(
  onSubmit: (result: { display: string; value: ServerOption[] }) => void,
  onCancel: () => void,
  options: ServerOption[],
  useRemoteSearch: boolean,
  memberId?: string,
): GenericSearchParams<ServerOption> {
  return {
    title: Container.getInstance(Ids.Content).getString('chat.search_options.title'),
    isMultiSelect: true,
    saveLabel: ChatStrings.DONE,
    itemExtractor: (option) => ({
      id: String(option.value),
      title: titleOf(option),
      iconUrl: option.iconURL,
    }),
    async fetchResults(query, _offset, _pageSize, fetchAll) {
      if (!useRemoteSearch) return findByText(options, query, titleOf);
      const hits = await Container.getInstance(Ids.Algolia).fetchSymptoms(query, fetchAll, memberId);
      return hits.map(({ _id, id, displayName, icon }) => ({ value: _id ?? id, display: displayName, iconURL: icon }));
    },
    onSelected(items) {
      NavService.back();
      // Without words the answer would have no bubble.
      const display = items.map(titleOf).join(', ') || ChatStrings.NONE_OF_THE_ABOVE;
      onSubmit({ display, value: items });
    },
    onCancel() {
      onCancel();
      NavService.back();
    },
  };
}

const titleOf = ({ display, contentContext }: ServerOption) => resolveAppString(display, contentContext);
