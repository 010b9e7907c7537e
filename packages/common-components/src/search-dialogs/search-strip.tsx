import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { isPartner } from '#/wire/src/editions';
import { Color, type ColorName } from '#/zelkui/src/color';
import { View } from '#/zelkui/src/view/view';
import { Searchbar, type SearchbarProps } from '../search-bar/searchbar';

/** The search bar on the edition's colour, across the top of a screen. */
export function SearchStrip(props: SearchbarProps) {
  return (
    <View backgroundColor={searchStripColor()} style={styles.strip}>
      <Searchbar partnerType={Container.getInstance(Ids.Vezodadev).getPartnerType()} {...props} />
    </View>
  );
}

export function searchStripColor(): ColorName {
  return isPartner(Container.getInstance(Ids.Vezodadev).getPartnerType()) ? Color.BackgroundIrr : Color.BackgroundChat;
}

const styles = StyleSheet.create({
  strip: { paddingHorizontal: Spacing.margin, paddingVertical: Spacing.betweenCards },
});
