import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { isProdEnvironment } from '#/utils/src/configuration/environment';
import { isPartner } from '#/wire/src/editions';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color, type ColorName } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { openDocument } from './open-document';

const MAIN_DOCUMENTS = [
  ['terms', 'privacy'],
  ['informed_consent', 'privacy_practices'],
] as const;

/** The links to the terms of service, the privacy policy and their like. A partner has one page for all of them. */
export function TOSPP({ buttonColorOverride }: { buttonColorOverride?: ColorName }) {
  const content = Container.getInstance(Ids.Content);
  const rows = isPartner(Container.getInstance(Ids.Vezodadev).getPartnerType())
    ? ([['legal']] as const)
    : MAIN_DOCUMENTS;
  return (
    <View>
      {rows.map((names) => (
        <View key={names[0]} style={styles.row}>
          {names.map((name, index) => (
            <Fragment key={name}>
              {index > 0 && (
                <Text aria-hidden typo={Typography.SystemRegular} color={Color.TextAdmin}>
                  |
                </Text>
              )}
              <Button
                type={ButtonType.Inline}
                testID={`welcomepage.${name}.button`}
                title={content.getString(`welcomepage.${name}.button`)}
                typoOverride={Typography.SystemInfo}
                colorOverride={buttonColorOverride}
                onPress={() => openDocument(getAddressKey(name), { headerRightComponent: closeDocument })}
                style={styles.link}
              />
            </Fragment>
          ))}
        </View>
      ))}
    </View>
  );
}

function getAddressKey(name: 'legal' | (typeof MAIN_DOCUMENTS)[number][number]): TextKey {
  const isStaged = name === 'legal' && !isProdEnvironment(Container.getInstance(Ids.Vezodadev).getEnvironment());
  return isStaged ? 'welcomepage.legal.url.staging' : `welcomepage.${name}.url`;
}

const closeDocument = (color: ColorName) => <CloseDocument color={color} />;

/** The back button walks through the pages that were visited; this one leaves at once. */
function CloseDocument({ color }: { color: ColorName }) {
  const leave = useLeaveOwnRoute();
  return (
    <Button
      type={ButtonType.Inline}
      icon="closeX"
      colorOverride={color}
      accessibilityLabel={Container.getInstance(Ids.Content).getString('common.close', 'Close')}
      onPress={() => leave()}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: Spacing.inGroup,
  },
  link: { minHeight: 44 },
});
