import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { raiseAlert } from '#/common-components/src/alerts/raise-alert';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { configuration } from '#/utils/src/configuration/configuration';
import type { Partner } from '#/wire/src/editions';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { TextInput } from '#/zelkui/src/text-input/text-input';
import { Typography } from '#/zelkui/src/typography';
import { PartnerButton } from './partner-button';
import { PartnerFrame } from './partner-frame';
import { partnerLooks } from './partner-looks';
import { PartnerTitle } from './partner-title';

interface GateProps {
  partnerType: Partner;
  completeFriendsFamilyGate: () => void;
}

/** Lets in who types the code of the invitation. */
export function WelcomeContentZelk2FFGate({ partnerType, completeFriendsFamilyGate }: GateProps) {
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  const [code, setCode] = useState('');
  const submitInviteCode = () => (isInvited(code) ? completeFriendsFamilyGate() : refuse());
  return (
    <PartnerFrame partnerType={partnerType} logoWidth={partnerLooks[partnerType].gateLogoWidth}>
      <PartnerTitle partnerType={partnerType} typo={Typography.H3Mobile}>
        {content.getString(
          'friends.family.gate.title',
          'This service is limited to invitees for now. Use the invite code we emailed you to proceed.',
        )}
      </PartnerTitle>
      <View style={[styles.field, { backgroundColor: colorFromTheme(theme, Color.InputsBox) }]}>
        <TextInput
          value={code}
          onChangeText={setCode}
          placeholder="Code"
          aria-label="Code"
          autoCapitalize="none"
          returnKeyType="go"
          onSubmitEditing={submitInviteCode}
          typo={Typography.SystemBold}
          style={styles.code}
        />
      </View>
      <PartnerButton partnerType={partnerType} onPress={submitInviteCode}>
        {content.getString('common.submit')}
      </PartnerButton>
    </PartnerFrame>
  );
}

/** Nobody is, as long as there is no code. */
function isInvited(code: string): boolean {
  const expected = Container.getInstance(Ids.Content).getString(
    'friends.family.gate.code',
    configuration.get('ZELK_FRIENDS_FAMILY_GATE_CODE') ?? '',
  );
  return !!expected && code.toLowerCase() === expected.toLowerCase();
}

function refuse(): void {
  const content = Container.getInstance(Ids.Content);
  void raiseAlert({
    title: content.getString('friends.family.gate.error.title', 'Invalid Code'),
    message: content.getString(
      'friends.family.gate.error.message',
      'The code you entered was incorrect. Please review and try again.',
    ),
    options: [{ text: content.getString('common.close', 'Close') }],
  });
}

const styles = StyleSheet.create({
  field: { alignSelf: 'center', width: '60%', marginVertical: 16, borderRadius: 6 },
  code: { minHeight: 48, textAlign: 'center' },
});
