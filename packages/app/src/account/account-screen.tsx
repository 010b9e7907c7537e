import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Username } from '#/common-components/src/form-inputs/username';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { layoutDirection } from '#/platform/src/layout-direction';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { formatPhone } from '#/utils/src/signup/format-phone';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { ContainerWithSeparator } from '#/zelkui/src/container-with-separator/container-with-separator';
import { Activity } from '#/zelkui/src/decorators/activity';
import { useActivity } from '#/zelkui/src/decorators/use-activity';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { login, signUp } from '../services/home/home-actions';
import { navigateToPhonePrompt } from '../services/login/prompt-navigators';
import { hasAccount as hasAccountOf, isIsraeliUser, username } from '../store/user/user-selectors';
import { contactSupport } from '../support/contact-support';
import { AccountModel } from './account-model';
import type { AccountParams } from './account-screens';
import { EmailField } from './email-field';
import { LogoutButton } from './logout-button';
import { Notifications } from './notifications';
import { PaymentRows } from './payment-rows';
import { RowsScreen, ValueRow } from './rows-screen';
import { submitEmail } from './submit-email';

const content = () => Container.getInstance(Ids.Content);

/** The name, e-mail address and phone number that the user logs in with and is reached by. */
const Account = observer(function Account({ hideMultiIntent, showNotifications }: AccountParams) {
  const [model] = useState(() => new AccountModel());
  const hasAccount = useSelector(hasAccountOf);
  const isPellor = useSelector(isIsraeliUser);
  const name = useSelector(username);
  const { shown, activity } = useActivity();
  useEffect(() => {
    model.open();
    return () => model.dispose();
  }, [model]);

  const sendLink = (address: string) => {
    activity.showActivity();
    return submitEmail(address, model.loadData).finally(activity.hideActivity);
  };

  const { identityData, hasFailed, disableFields } = model;
  const isFull = !hideMultiIntent;
  const isUnsure = !!identityData?.unverified_login_email && !identityData.login_email;
  return (
    <RowsScreen
      testID="account"
      title={content().getString(isFull ? 'common.account' : 'tab.profile.communication_preferences')}
    >
      {identityData && (
        <ContainerWithSeparator>
          {disableFields ? (
            <ValueRow title={content().getString('profile.name')} rightTitle={name ?? undefined} />
          ) : (
            <Username />
          )}
          <EmailField
            verifiedEmail={identityData.login_email}
            unVerifiedEmail={identityData.unverified_login_email}
            submitEmail={sendLink}
            // What nobody has confirmed may be mistyped.
            disabled={disableFields && !isUnsure}
          />
          <View>
            <PhoneField value={identityData.login_phone} onUpdate={model.loadData} disabled={disableFields} />
            {disableFields && hasAccount && <ChangedBySupport />}
          </View>
          {isFull && !isPellor && <PaymentRows />}
          {showNotifications && <Notifications />}
        </ContainerWithSeparator>
      )}
      {!identityData && hasFailed && <FailedState onRetry={() => void model.loadData()} />}
      {identityData && isFull && !hasAccount && (
        <View style={styles.waysIn}>
          <ChevronLink testID="menu.account.signup" title={content().getString('common.signup')} onPress={signUp} />
          <ChevronLink
            testID="menu.account.login"
            title={content().getString('common.account.login')}
            onPress={login}
          />
        </View>
      )}
      {isFull && <LogoutButton testID="account.logout" title={content().getString('common.logout')} />}
      {(shown || (!identityData && !hasFailed)) && <Activity />}
    </RowsScreen>
  );
});

export const AccountScreen = mapNavigationToProps(Routes.Account, ['hideMultiIntent', 'showNotifications'])(Account);

function PhoneField({ value, onUpdate, disabled }: { value?: string; onUpdate: () => unknown; disabled: boolean }) {
  const title = content().getString('common.phonenumber');
  const phone = value && formatPhone(value, layoutDirection.isRTL());
  if (disabled) return <ValueRow title={title} rightTitle={phone || content().getString('account.not_given')} />;
  const edit = () => {
    void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.PHONE);
    navigateToPhonePrompt({ mode: 'signup', changeNumber: !!value, onDone: () => void onUpdate() });
  };
  return (
    <ValueRow
      title={title}
      buttonTitle={phone || content().getString('common.add')}
      buttonTestId="phone.input.edit"
      withChevron
      onButtonPress={edit}
    />
  );
}

/** Whoever has a new number has to know that the old one, which may soon be somebody else's, still logs in. */
function ChangedBySupport() {
  return (
    <Touchable accessibilityRole="button" style={styles.note} onPress={() => void contactSupport()}>
      <Markdown typo={Typography.SystemLabel} color={Color.TextSecondary} strongColor={Color.ButtonBlueText}>
        {content().getString('account.changed_by_support')}
      </Markdown>
    </Touchable>
  );
}

function ChevronLink(link: { testID: string; title: string | undefined; onPress: () => void }) {
  return <Button type={ButtonType.Inline} rightIconName="chevron2" rightIconFlipRTL {...link} />;
}

const styles = StyleSheet.create({
  note: { minHeight: 44, marginBottom: Spacing.betweenFields },
  waysIn: { alignItems: 'flex-start', gap: Spacing.underHeader, marginTop: Spacing.betweenSections },
});
