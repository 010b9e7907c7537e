import { useMemo, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { findByText } from '#/utils/src/text/search';
import { Color } from '../color';
import { Modal } from '../dialog/modal';
import { Header } from '../header/header';
import { Icon } from '../icon/icon';
import { Text } from '../text/text';
import { TextInput } from '../text-input/text-input';
import { Touchable } from '../touchable/touchable';
import { View as KitView } from '../view/view';
import { type CountryNames, listCountries, type PhoneCountry } from './countries';
import { Flag } from './flag';

interface CountryListProps {
  language: CountryNames;
  onChoose: (country: PhoneCountry) => void;
  onClose: () => void;
}

/** Every country, over the whole screen, with a field to find one by name or dialling code. */
export function CountryList({ language, onChoose, onClose }: CountryListProps) {
  const { top, bottom } = useSafeAreaInsets();
  const [query, setQuery] = useState('');
  const all = useMemo(() => listCountries(language), [language]);
  const found = findByText(all, query, ({ name, callingCode }) => `${name} ${callingCode}`);
  const content = Container.getInstance(Ids.Content);
  const search = content.getString('phone.country.search');

  return (
    // Transparent, or it would also cover what a wide browser window shows beside the app.
    <Modal transparent animationType="slide" onRequestClose={onClose}>
      <KitView backgroundColor={Color.BackgroundNotChat} flex={1} style={{ paddingTop: top }}>
        <Header
          invert
          centerTitle={content.getString('phone.country.title')}
          renderLeft={() => null}
          rightIconName="closeX"
          onRightIconPress={onClose}
          showShadow={false}
        />
        <KitView backgroundColor={Color.BackgroundGray} style={styles.search}>
          <Icon name="magnifyingGlass" size={18} color={Color.GeneralPlaceholder} />
          <TextInput
            placeholder={search}
            accessibilityLabel={search}
            value={query}
            onChangeText={setQuery}
            style={styles.query}
          />
        </KitView>
        <FlatList
          data={found}
          keyExtractor={({ cca2 }) => cca2}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{ paddingBottom: bottom }}
          ListEmptyComponent={
            <Text color={Color.TextSecondary} align="center" style={styles.none}>
              {content.getString('phone.country.none')}
            </Text>
          }
          renderItem={({ item }) => (
            <Touchable accessibilityRole="button" onPress={() => onChoose(item)} style={styles.row}>
              <Flag country={item.cca2} />
              <Text style={styles.name}>{item.name}</Text>
              <Text color={Color.TextSecondary}>{item.callingCode}</Text>
            </Touchable>
          )}
        />
      </KitView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: 20,
    marginBottom: 8,
    paddingHorizontal: 12,
    borderRadius: 10,
  },
  query: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52, paddingHorizontal: 20 },
  name: { flex: 1 },
  none: { margin: 20 },
});
