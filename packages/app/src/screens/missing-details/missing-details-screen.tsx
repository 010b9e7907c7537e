/*
 * Asks for the name, birth date and gender as far as the account lacks them, and saves the
 * answers. What to ask is read from the store once, and the answers gather in one local object
 * that the fields change through a shared helper. Continue is enabled when each detail asked for
 * is acceptable; the answers then go through the submission to saveDetails, which updates the
 * store and ends the onboarding. Going back reports to onCancel and leaves the route.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { alertTryAgain } from '#/common-components/src/alerts/alert-try-again';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Color } from '#/zelkui/src/color';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { withActivity } from '#/zelkui/src/decorators/with-activity';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { Header } from '#/zelkui/src/header/header';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { getState } from '../../store/store-holder';
import { useSubmission } from '../signup-wizard/use-submission';
import { BirthDateField } from './birth-date-field';
import { type Details, isAcceptable, missingDetails } from './details';
import { GenderField } from './gender-field';
import { saveDetails } from './save-details';

const log = createLogger('app/src/screens/missing-details');

interface MissingDetailsProps extends ComponentWithActivityProps {
  /** The person leaves without an answer. */
  onCancel?: () => void;
}

function MissingDetails({ onCancel, ...activity }: MissingDetailsProps) {
  const content = Container.getInstance(Ids.Content);
  const leave = useLeaveOwnRoute();
  const send = useSubmission(activity);
  // Computed at mount only. Worked out at each render, the list would shrink as soon as the
  // answers reach the store, and fields would vanish from a screen that is still showing.
  const [missing] = useState(() => missingDetails(getState().user));
  // Name and gender start from the account because saveDetails sends them even when they were not
  // asked for. A member who lacks just the birth date thus sends the known name and gender along.
  const [details, setDetails] = useState<Details>(() => {
    const { name, profile } = getState().user;
    return { name: name ?? '', gender: profile.gender };
  });
  // An untouched, empty name shows no error; something typed that fails the check, such as "Rosa
  // 2", does.
  const isNameWrong = !!details.name && !isAcceptable('name', details);
  // A key given as undefined still overwrites, so when the date input reports undefined, the
  // earlier date is dropped and Continue is disabled again.
  const change = (changes: Partial<Details>) => setDetails({ ...details, ...changes });

  // Shared by the header arrow and the hardware button, so both ways out tell the caller before
  // the route goes.
  const cancel = () => {
    onCancel?.();
    leave();
  };
  useHardwareBack(() => {
    cancel();
    // Tells that the press has been dealt with, so the default back action does not follow on top
    // of cancel.
    return true;
  });

  // Tries again for as long as the person chooses to. The details are those of the render in which
  // Continue was pressed, so each retry sends the same answers. Declining ends the attempt and
  // leaves the form filled in.
  const submit = async () => {
    try {
      await send(() => saveDetails(details));
    } catch (error) {
      log.error('The details were not saved', error);
      const isRetried = await alertTryAgain(
        content.getString('common.error.server.title', 'Something went wrong...'),
        content.getString('common.error.server.body', 'Please check your connection and try again.'),
      );
      if (isRetried) await submit();
    }
  };

  return (
    <Screen
      invert
      testID="missing_details"
      renderHeader={() => <Header invert showBack onLeftIconPress={cancel} showShadow={false} />}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <View style={styles.heading}>
          <Text typo={Typography.H1Mobile} accessibilityRole="header">
            {content.getString('onboarding.details.title', 'A little about you')}
          </Text>
          <Text color={Color.TextSecondary} typo={Typography.BodyMobile}>
            {content.getString('onboarding.details.body', 'Your care team needs this to treat you safely.')}
          </Text>
        </View>
        {missing.includes('name') && (
          <FormField
            label={content.getString('profile.name', 'Name')}
            value={details.name}
            onChangeText={(name) => change({ name })}
            autoComplete="name"
            autoCapitalize="words"
            status={isNameWrong ? 'error' : undefined}
            statusText={isNameWrong ? content.getString('common.warning.invalidname') : undefined}
          />
        )}
        {missing.includes('dob') && <BirthDateField value={details.dob} onChange={(dob) => change({ dob })} />}
        {missing.includes('gender') && <GenderField value={details.gender} onChange={(gender) => change({ gender })} />}
      </ScrollView>
      <ScreenFooter>
        <ZelkButton
          title={content.getString('common.continue', 'Continue')}
          disabled={missing.some((detail) => !isAcceptable(detail, details))}
          onPress={submit}
          testID="missing_details.continue"
        />
      </ScreenFooter>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { gap: Spacing.betweenFields, paddingHorizontal: Spacing.margin, paddingVertical: Spacing.underHeader },
  heading: { gap: Spacing.inGroup, marginBottom: Spacing.betweenFields },
});

/** Takes the place of the conversation that takes somebody in: asks for what their account lacks, and opens the app. */
export const MissingDetailsScreen = mapNavigationToProps(Routes.WelcomeChat, ['onCancel'])(
  withActivity(MissingDetails),
);
