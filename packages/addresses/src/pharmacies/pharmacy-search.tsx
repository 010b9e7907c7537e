import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Routes } from '#/services/src/routes';
import { PharmacyFinder } from './pharmacy-finder';
import { holdPharmacyScreens, type PharmacyFlow, usePharmacyFlow } from './pharmacy-flow';

/** Cancelling leads past the member's own pharmacy too, if the search began there. */
function Search(flow: PharmacyFlow) {
  const { choose, cancel } = usePharmacyFlow(flow);
  const addLater = () => {
    const close = holdPharmacyScreens();
    flow.onDone(false);
    close();
  };
  return (
    <Screen invert>
      <PharmacyFinder
        onChoose={choose}
        onAddLater={addLater}
        onCancel={cancel}
        // Only what was asked for can be put off. Others merely change their pharmacy.
        onSkip={flow.onCancel && cancel}
      />
    </Screen>
  );
}

export const PharmacySearch = mapNavigationToProps(Routes.PharmacySearch, ['onDone', 'onCancel', 'skipSetDefault'])(
  Search,
);
