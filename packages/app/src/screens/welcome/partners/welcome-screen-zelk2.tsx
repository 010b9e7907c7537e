import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { ld } from '#/utils/src/feature-flags/ld';
import type { Partner } from '#/wire/src/editions';
import { LanguageSelectorView } from './language-selector-view';
import { partnerLooks } from './partner-looks';
import { WelcomeContent } from './welcome-content';
import { WelcomeContentZelk2FFGate } from './welcome-content-zelk2-ff-gate';

interface WelcomeScreenProps {
  partnerType: Partner;
  handleSignUp: () => void;
  handleSignIn: () => void;
}

/** The welcome of a partner's edition. While a service is new, only those who were invited get past it. */
export function WelcomeScreenZelk2({ partnerType, handleSignUp, handleSignIn }: WelcomeScreenProps) {
  const hasGate = ld.useLaunchdarklyBoolean('enable-friends-family-gate', false);
  const followsPhoneLanguage = ld.useLaunchdarklyBoolean('enable-phone-settings-language', false);
  const [isGatePassed, setGatePassed] = useState(false);
  const { ground, groundColor } = partnerLooks[partnerType];
  return (
    <Screen testID="welcome" backgroundColor={groundColor} forceInsetTop={false} forceInsetBottom={false}>
      {ground}
      {hasGate && !isGatePassed ? (
        <WelcomeContentZelk2FFGate partnerType={partnerType} completeFriendsFamilyGate={() => setGatePassed(true)} />
      ) : (
        <WelcomeContent partnerType={partnerType} handleSignUp={handleSignUp} handleSignIn={handleSignIn} />
      )}
      {followsPhoneLanguage && <LanguageSelectorView style={styles.language} />}
    </Screen>
  );
}

const styles = StyleSheet.create({ language: { position: 'absolute', top: 80, end: 20 } });
