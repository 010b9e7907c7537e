import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { BusyIndicator } from '#/common-components/src/location-selector/busy-indicator';
import { TextLink } from '#/common-components/src/search/text-link';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import type { Pharmacy } from '#/wire/src/pharmacies';
import { Color } from '#/zelkui/src/color';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { AutocompleteAddress } from '../autocomplete-address';
import { PharmacyListItem } from './pharmacy-list-item';
import { PharmacySearchModel } from './pharmacy-search-model';

interface PharmacyFinderProps {
  /** The list stays hidden until it has settled, and comes back where the member is still here. */
  onChoose: (pharmacy: Pharmacy) => Promise<unknown>;
  onAddLater: () => void;
  onCancel?: () => void;
  onSkip?: () => void;
}

/** Finds pharmacies near an address or ZIP code, for the screens that let the member choose one. */
export const PharmacyFinder = observer(function PharmacyFinder({
  onChoose,
  onAddLater,
  onCancel,
  onSkip,
}: PharmacyFinderProps) {
  const content = Container.getInstance(Ids.Content);
  const [model] = useState(() => new PharmacySearchModel());
  useEffect(() => () => model.dispose(), [model]);

  const { pharmacies, isBusy } = model;
  const placeholder = content.getString('pharmacy.picker.finder.find_pharmacy', 'Find pharmacies near...');
  return (
    <View style={styles.finder}>
      <AutocompleteAddress
        withPharmacy
        placeholder={placeholder}
        accessibilityLabel={placeholder}
        onZipCode={model.search}
        onSetLoaderAnimation={model.setFindingPlace}
        onCancel={onCancel}
        onSkip={onSkip}
      />
      {isBusy && (
        <View style={styles.busy}>
          <BusyIndicator />
        </View>
      )}
      {!isBusy && pharmacies === 'failed' && <FailedState onRetry={model.searchAgain} />}
      {!isBusy && Array.isArray(pharmacies) && pharmacies.length === 0 && (
        <Text typo={Typography.BodyMobile} color={Color.TextSecondary} aria-live="polite">
          {content.getString('pharmacy.picker.finder.none_near')}
        </Text>
      )}
      {!isBusy && Array.isArray(pharmacies) && pharmacies.length > 0 && (
        <FlatList
          data={pharmacies}
          keyExtractor={({ PharmacyId }) => String(PharmacyId)}
          renderItem={({ item }) => (
            <PharmacyListItem pharmacy={item} onPress={() => void model.choose(() => onChoose(item))} />
          )}
          ListFooterComponent={<NotFound onAddLater={onAddLater} />}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
        />
      )}
    </View>
  );
});

function NotFound({ onAddLater }: Pick<PharmacyFinderProps, 'onAddLater'>) {
  const content = Container.getInstance(Ids.Content);
  return (
    <View style={styles.notFound}>
      <Text typo={Typography.BodyMobile}>
        {content.getString('pharmacy.picker.finder.not_found', 'Don’t see your pharmacy?')}
      </Text>
      <TextLink title={content.getString('pharmacy.picker.finder.add_later', 'Add it later')} onPress={onAddLater} />
    </View>
  );
}

const styles = StyleSheet.create({
  finder: {
    flex: 1,
    gap: Spacing.betweenFields,
    paddingHorizontal: Spacing.margin,
    paddingTop: Spacing.underHeader,
  },
  busy: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  notFound: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Spacing.inGroup },
});
