import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Partner } from '#/wire/src/editions';
import { Icon } from '#/zelkui/src/icon/icon';
import { KeyboardSpacer } from '#/zelkui/src/keyboard-spacer/keyboard-spacer';
import { OnPressHandler } from '../../../debug/on-press-handler';
import { partnerLooks } from './partner-looks';

interface PartnerFrameProps extends PropsWithChildren {
  partnerType: Partner;
  logoWidth: number;
}

/** The partner's picture and logo, and below them whatever the visitor may do. Large texts take the picture's room. */
export function PartnerFrame({ partnerType, logoWidth, children }: PartnerFrameProps) {
  const insets = useSafeAreaInsets();
  const { Picture, iconName, getLogoLabel, foreground } = partnerLooks[partnerType];
  return (
    <>
      <ScrollView
        alwaysBounceVertical={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.page, { paddingTop: insets.top }]}
      >
        <Picture style={styles.picture} />
        <View style={[styles.content, { paddingBottom: insets.bottom + 24 }]}>
          {foreground}
          <OnPressHandler style={styles.logo}>
            <Icon name={iconName} accessibilityLabel={getLogoLabel()} role="none" style={{ width: logoWidth }} />
          </OnPressHandler>
          {children}
        </View>
      </ScrollView>
      <KeyboardSpacer />
    </>
  );
}

const styles = StyleSheet.create({
  page: { minHeight: '100%' },
  picture: { flex: 1, minHeight: 180 },
  content: { paddingHorizontal: 24, paddingTop: 24 },
  logo: { alignSelf: 'center', marginBottom: 24 },
});
