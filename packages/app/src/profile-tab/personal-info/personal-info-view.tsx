/*
 * Draws the personal details as a column of cards: one with the name, birth date and sex, which
 * only opens a contact popup, and one each for the phone number and the email address, which can
 * be edited. The phone number, the addresses and the actions come from the model, the country and
 * birth date from the store, and the name and sex from the user provider. Values pass through the
 * formatters on their way to the screen, so the stored ones stay as they are.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { showPopupWithContactInfoForNotEditableFields } from '#/me/src/profile-utils/show-contact-popup';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { useIsFocusEffect } from '#/utils/src/screen/use-is-focus-effect';
import { Card } from '#/zelkui/src/card/card';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { dob as dobOf, isUserInUS } from '../../store/user/user-selectors';
import type { PersonalInfoModel } from '../models/personal-info-model';
import { formatDob, formatEmailAddress, formatPhoneNumber } from './formatters';

/**
 * Fetched at each use and not while the module loads, so that importing the view does not need the
 * content service to be registered yet.
 */
const content = () => Container.getInstance(Ids.Content);

/**
 * Nothing in the app shows it yet. Who the account holder is and how they are reached, read again each time the view comes
 * to the front.
 */
export const PersonalInfoView = observer(function PersonalInfoView({ model }: { model: PersonalInfoModel }) {
  const isInUS = useSelector(isUserInUS);
  // The model's functions are handed over detached, here and as press handlers below, so they have
  // to work without being called on the model.
  useIsFocusEffect({ onDidFocus: model.refresh, dependencies: [model] });
  // Read while observer is tracking the render, so a change redraws the view if the model makes
  // these fields observable. The unverified address is shown only when emailAddress is empty, and
  // "Verified" needs emailAddress set with no unverified one beside it. With both set,
  // emailAddress is shown and the button still offers to verify.
  const { phoneNumber, emailAddress, unverifiedEmailAddress } = model;
  return (
    <View style={styles.boxes}>
      <Text typo={Typography.WebBodyBold} accessibilityRole="header">
        {content().getString('profile.personal.info.title', 'Personal info')}
      </Text>
      <NameDobGender />
      <PersonalInfoItem
        title={content().getString('profile.personal.info.phone.number', 'Phone number')}
        value={formatPhoneNumber(phoneNumber, isInUS)}
        onEditPress={model.onEditPhoneNumber}
      />
      <PersonalInfoItem
        title={content().getString('profile.personal.info.email.address', 'Email address')}
        value={formatEmailAddress(emailAddress || unverifiedEmailAddress).toLowerCase()}
        onEditPress={model.onEditEmailAddress}
      >
        <Verification isVerified={!!emailAddress && !unverifiedEmailAddress} onVerify={model.onVerifyEmailAddress} />
      </PersonalInfoItem>
    </View>
  );
});

/**
 * Only the birth date is subscribed to; the name and sex are read when the card happens to render.
 * An empty name or sex leaves out its line, while the line for the birth date stays even without a
 * value.
 */
function NameDobGender() {
  const { userName, userGender } = Container.getInstance(Ids.UserProvider);
  const dob = useSelector(dobOf);
  return (
    <Card onPress={showPopupWithContactInfoForNotEditableFields}>
      {!!userName && (
        <Detail title={content().getString('profile.personal.info.full.name', 'Full name')} value={userName} isName />
      )}
      <Detail title={content().getString('profile.personal.info.dob', 'Date of birth')} value={formatDob(dob)} />
      {!!userGender && (
        <Detail
          title={content().getString('profile.personal.info.bio.sex', 'Biological sex')}
          value={userGender}
          isName
        />
      )}
      <Text typo={Typography.WebDisclaimer} color={Color.Blue45}>
        {content().getString('profile.personal.info.correct', 'Need to correct this?')}
      </Text>
    </Card>
  );
}

interface PersonalInfoItemProps {
  title: string;
  value: string;
  onEditPress: () => void;
  /** A further action, which a screen reader has to find beside the edit button and not inside it. */
  children?: ReactNode;
}

/**
 * The press event is dropped on the way, so onEditPress is called without arguments.
 */
function PersonalInfoItem({ title, value, onEditPress, children }: PersonalInfoItemProps) {
  return (
    <Card>
      <Touchable accessibilityRole="button" style={styles.row} onPress={() => onEditPress()}>
        <Detail title={title} value={value} />
        <Text typo={Typography.WebLabel} color={Color.Blue45}>
          {content().getString('common.edit')}
        </Text>
      </Touchable>
      {children}
    </Card>
  );
}

/**
 * One element is both the button and the sign of success: once verified it turns green and takes
 * no more presses. The promise is let go, so onVerify has to handle its own failures.
 */
function Verification({ isVerified, onVerify }: { isVerified: boolean; onVerify: () => Promise<void> }) {
  return (
    <Touchable accessibilityRole="button" disabled={isVerified} hitSlop={TOUCH_AREA} onPress={() => void onVerify()}>
      <Text typo={Typography.WebLabel} color={isVerified ? Color.Green30 : Color.Blue45}>
        {isVerified
          ? content().getString('profile.personal.info.verified.email.address', 'Verified')
          : content().getString('profile.personal.info.verify.email.address', 'Verify email address')}
      </Text>
    </Touchable>
  );
}

/**
 * Makes the short text easier to hit. It reaches less far up than down, and the edit row lies
 * above. Standing below its user is fine, as it is read only at render, when the module has
 * loaded.
 */
const TOUCH_AREA = { top: 10, bottom: 20, left: 50, right: 50 };

/**
 * isName changes the look alone: a value stored as "ana rivera" reads "Ana Rivera".
 */
function Detail({ title, value, isName }: { title: string; value: string | undefined; isName?: boolean }) {
  return (
    <View style={styles.detail}>
      <Text typo={Typography.WebLabel}>{title}</Text>
      <Text typo={Typography.WebBody} style={isName ? styles.name : undefined}>
        {value}
      </Text>
    </View>
  );
}

/**
 * A detail may shrink, so that a long value gives way to the edit label beside it and does not
 * push it out of the row.
 */
const styles = StyleSheet.create({
  boxes: { gap: Spacing.betweenCards },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: Spacing.inCard },
  detail: { flexShrink: 1, gap: Spacing.tight },
  name: { textTransform: 'capitalize' },
});
