import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { TextLink } from '#/common-components/src/search/text-link';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import type { Pharmacy } from '#/wire/src/pharmacies';
import { Card } from '#/zelkui/src/card/card';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

interface YourPharmacyProps {
  pharmacy: Pharmacy;
  /** Key of the title, which may speak of a child. */
  titleKey: TextKey;
  memberId?: string;
  onEdit: () => void;
  /** Confirms the pharmacy. The button waits until it has settled. */
  onContinue: () => Promise<unknown>;
  /** Shows the pharmacy on a map. */
  onPressPharmacy?: () => void;
}

export const TITLE_KEY = 'pharmacy.picker.finder.where_send_prescriptions';

/** The pharmacy that prescriptions go to, to be confirmed or changed. */
export function YourPharmacy({ pharmacy, titleKey, memberId, onEdit, onContinue, onPressPharmacy }: YourPharmacyProps) {
  const content = Container.getInstance(Ids.Content);
  const border = { borderColor: colorFromTheme(useTheme(), Color.GeneralBorder) };
  const [isBusy, setBusy] = useState(false);
  const [confirm] = useState(() =>
    oneRunAtATime(async (task: () => Promise<unknown>) => {
      setBusy(true);
      await task();
      setBusy(false);
    }),
  );
  return (
    <>
      <ScrollView contentContainerStyle={styles.body}>
        <Text typo={Typography.H2Mobile} accessibilityRole="header">
          {content.getString(titleKey, 'Where should we send prescriptions if needed?', undefined, {
            member_id: memberId,
          })}
        </Text>
        <View style={styles.row}>
          <Text typo={Typography.BodyMobile}>
            {content.getString('pharmacy.picker.finder.your_pharmacy', 'Your pharmacy')}
          </Text>
          <TextLink title={content.getString('common.edit', 'Edit')} onPress={onEdit} />
        </View>
        <Card onPress={onPressPharmacy} style={[styles.box, border]}>
          <View style={styles.texts}>
            <Text typo={Typography.BodyMobileBold}>{pharmacy.StoreName}</Text>
            <Text typo={Typography.BodyMobile}>{pharmacy.Address1}</Text>
            {!!pharmacy.Address2 && <Text typo={Typography.BodyMobile}>{pharmacy.Address2}</Text>}
            <Text typo={Typography.BodyMobile} color={Color.TextSecondary}>
              {pharmacy.PrimaryPhone}
            </Text>
          </View>
          {onPressPharmacy && <Icon name="chevron" flipRTL />}
        </Card>
      </ScrollView>
      <ScreenFooter>
        <ZelkButton
          title={content.getString('common.continue', 'Continue')}
          disabled={isBusy}
          onPress={() => void confirm(onContinue)}
        />
      </ScreenFooter>
    </>
  );
}

const styles = StyleSheet.create({
  body: { gap: Spacing.betweenFields, paddingHorizontal: Spacing.margin, paddingTop: Spacing.betweenSections },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  box: { flexDirection: 'row', alignItems: 'center', borderWidth: 1, borderRadius: 5, backgroundColor: 'transparent' },
  texts: { flex: 1, gap: Spacing.tight },
});
