import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { Partner } from '#/wire/src/editions';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Text } from '#/zelkui/src/text/text';
import { PartnerButton } from './partner-button';
import { PartnerFrame } from './partner-frame';
import { partnerLooks } from './partner-looks';
import { PartnerTitle } from './partner-title';

interface WelcomeContentProps {
  partnerType: Partner;
  handleSignUp: () => void;
  handleSignIn: () => void;
}

export function WelcomeContent({ partnerType, handleSignUp, handleSignIn }: WelcomeContentProps) {
  const content = Container.getInstance(Ids.Content);
  const { logoWidth, subtitleTypo, isLight, hasMarkdownSubtitle, signInButton } = partnerLooks[partnerType];
  return (
    <PartnerFrame partnerType={partnerType} logoWidth={logoWidth}>
      <PartnerTitle partnerType={partnerType}>{content.getString('onboarding.title')}</PartnerTitle>
      <View style={styles.subtitle}>
        {hasMarkdownSubtitle ? (
          <Markdown typo={subtitleTypo} textAlign="center">
            {content.getLongString('onboarding.subtitle')}
          </Markdown>
        ) : (
          <Text typo={subtitleTypo} color={isLight ? Color.TextGeneral : Color.TextOverChat} align="center">
            {content.getString('onboarding.subtitle')}
          </Text>
        )}
      </View>
      <PartnerButton partnerType={partnerType} onPress={handleSignUp} testID="create-account-button">
        {content.getString('plexa.account_name.title')}
      </PartnerButton>
      <PartnerButton
        partnerType={partnerType}
        type={signInButton}
        onPress={handleSignIn}
        testID="sign-in-button"
        style={styles.second}
      >
        {content.getString('onboarding.signin')}
      </PartnerButton>
    </PartnerFrame>
  );
}

const styles = StyleSheet.create({
  subtitle: { marginHorizontal: 16, marginBottom: 28 },
  second: { marginTop: 12 },
});
