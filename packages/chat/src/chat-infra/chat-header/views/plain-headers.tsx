import { observer } from 'mobx-react-lite';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import { HeaderButton } from '#/zelkui/src/header/header-button';
import type { HeaderProps } from '#/zelkui/src/header/header-props';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Typography } from '#/zelkui/src/typography';
import { withDependentsName } from '../header-texts';
import { type HeaderViewProps, isPartnerEdition, LEFT_ICON_TEST_ID, ProgressStrip } from './header-parts';
import { HelpButton, openSupportMenu } from './help-button';

/** What all plain headers share: the edition's look, the back arrow and the chat's title, as an interview's header has it. */
export const TitleHeader = observer(function TitleHeader({ model, ...header }: HeaderViewProps & HeaderProps) {
  return (
    <Header
      invert={isPartnerEdition()}
      showBack
      onLeftIconPress={model.backPress}
      leftIconTestID={LEFT_ICON_TEST_ID}
      centerTitle={model.title}
      typoOverride={Typography.SystemMedium}
      {...header}
    />
  );
});

export const OnboardingHeader = observer(function OnboardingHeader({ model, loginFlow }: HeaderViewProps) {
  const content = Container.getInstance(Ids.Content);
  const leave = model.chatHeaderBackPress ?? model.backPress;
  const renderLogOut = () => (
    <HeaderButton
      invert={!isPartnerEdition()}
      title={content.getString('common.logout.onboarding')}
      testID={LEFT_ICON_TEST_ID}
      onPress={leave}
    />
  );
  return (
    <TitleHeader
      model={model}
      showAppLogo
      denseCenter={model.userMissingPLMData}
      onLeftIconPress={leave}
      renderLeft={model.userMissingPLMData ? renderLogOut : undefined}
      rightIconName="questionMarkBlue"
      rightIconTestID="chat_header_login_button"
      accessibilityLabelRightBtn={content.getString('common.help')}
      onRightIconPress={() => openSupportMenu({ showLoginOption: !loginFlow, isDuringOnboarding: true })}
      colorOverride={isPartnerEdition() ? Color.TextGeneral : Color.BackgroundNotChat}
    />
  );
});

export const MemberOnboardingHeader = observer(function MemberOnboardingHeader({ model }: HeaderViewProps) {
  return <TitleHeader model={model} showAppLogo={!model.title} />;
});

export function AssessmentHeader({ model }: HeaderViewProps) {
  return <TitleHeader model={model} renderRight={() => <HelpButton helpIcon />} />;
}

export const PrimaryCareHeader = observer(function PrimaryCareHeader({ model }: HeaderViewProps) {
  const { completion, completionSteps = [] } = model.facts;
  return (
    <>
      <TitleHeader model={model} centerSubTitle={model.subtitle} renderRight={() => <HelpButton helpIcon />} />
      <ProgressStrip
        completion={completion}
        numberOfSteps={completionSteps.length}
        trackColor={isPartnerEdition() ? Color.Divider : Color.BackgroundInputArea}
      />
    </>
  );
});

/** Above the care plan, which is light in every edition. */
export function ChatTabHeader({ model }: HeaderViewProps) {
  return (
    <TitleHeader
      model={model}
      invert
      backgroundColor={colorFromTheme(useTheme(), Color.BackgroundNotChat)}
      showShadow={false}
      colorOverride={Color.TextGeneral}
      typoOverride={Typography.WebHeaderTitle}
      renderRight={() => <HelpButton helpTextColor={Color.TextGeneral} />}
    />
  );
}

export const CareTeamHeader = observer(function CareTeamHeader({ model }: HeaderViewProps) {
  const title = withDependentsName(model.title, model.memberId);
  return <TitleHeader model={model} centerTitle={title} invert focusOnMount leftIconTestID="navigation_back" />;
});
