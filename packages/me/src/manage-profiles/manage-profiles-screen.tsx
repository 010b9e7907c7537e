/*
 * Shows the children on the account, or an invitation when there are none, and offers the ways to
 * add or link one. The member store holds the children and the toast's message, while a model made
 * once per screen does the loading and decides where a press leads. Focus drives the model: being
 * seen starts a load, and a blur lets the next view load again. When a chat has opened the screen,
 * a press on a child answers the chat instead of opening the child's record.
 */
import Plus from 'lucide-react-native/icons/plus';
import Users from 'lucide-react-native/icons/users';
import { runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { NavService } from '#/navigation/src/nav-service';
import type { ParamsOf } from '#/navigation/src/route-params';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { DisclaimerTargets } from '#/services/src/targets/disclaimer-targets';
import { Spacing } from '#/theme/src/spacing';
import { getEditionRules } from '#/utils/src/editions/edition-rules';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { type DependentMember, memberProvider } from '#/utils/src/members/member-provider';
import { useIsFocusEffect } from '#/utils/src/screen/use-is-focus-effect';
import { useWhenSeen } from '#/utils/src/screen/use-when-seen';
import { Card } from '#/zelkui/src/card/card';
import { Color } from '#/zelkui/src/color';
import { Activity } from '#/zelkui/src/decorators/activity';
import { Header } from '#/zelkui/src/header/header';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Page } from '#/zelkui/src/page/page';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { Illustration } from '#/zelkui/src/vector-icons/illustration';
import { OrvaneCreshAvatarIcon } from '#/zelkui/src/vector-icons/orvane-cresh-avatar-icon';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { ZelkToast } from '#/zelkui/src/zelk-toast/zelk-toast';
import { getAgeGenderString } from '../profile-picker/member-texts';
import { ProfileAvatar } from '../profile-picker/profile-avatar';
import { ManageProfilesModel } from './manage-profiles-model';
import { trackMemberPress } from './track-member-press';

/**
 * Looked up at each call, so importing this module doesn't need the container to be filled yet.
 */
const content = () => Container.getInstance(Ids.Content);

/** Marks the buttons that lead to the clinic's portal. */
const PORTAL_MARK = { left: <OrvaneCreshAvatarIcon width={24} height={24} /> };

/** The children on the account, and the ways to add one. */
const ManageProfiles = observer(function ManageProfiles({ onDone }: ParamsOf<typeof Routes.ManageProfiles>) {
  const leave = useLeaveOwnRoute();
  // Without `onDone` this stays undefined, and the model then has nobody to tell about an added
  // child.
  const answer =
    onDone &&
    ((memberId: string) => {
      // The name comes from the store at the moment of the answer, so the child has to be in the
      // store by then; otherwise `display` is undefined. The answer is given before the screen
      // leaves.
      onDone({ value: memberId, display: memberProvider.getMemberById(memberId)?.first_name });
      leave();
    });
  // The initializer runs on the first render only. The model, with its memory of having synced and
  // of a pending identity check, therefore outlives every redraw, and it keeps the `answer` of
  // that first render.
  const [model] = useState(() => new ManageProfilesModel(answer));
  const { canLinkChildren, isBusy, addsInPortal } = model;
  // Hooks must run in the same order on every render, so both flags are read even though only one
  // of them decides about adding.
  const addsByHand = useLaunchdarklyBoolean('enable-manage-profile-add-child-manually-button', canLinkChildren);
  const hasFamilyRecords = useLaunchdarklyBoolean('profile-manage-health-profile-add-children', false);
  // Where the hospital may know of children, the flag for adding by hand decides. In the other
  // editions it is the flag for family records, which also lets a card open the child's record.
  const offersAdding = canLinkChildren ? addsByHand : hasFamilyRecords;
  useWhenSeen(() => void model.onSeen());
  // Without this the model would take a return from another screen for a mere return to the app,
  // and once synced would not fetch again. The mark it clears also holds back what follows an
  // identity check until the list is in front.
  useIsFocusEffect({ onDidBlur: () => model.onBlur() });
  // The news of a child who was added goes with the screen, also when nobody has dismissed it.
  useEffect(() => forgetToast, []);

  const { dependentMembers, hasEpicId, successToastMessage } = memberProvider;
  // The store's list can hold the account's owner too, who is no child. Counting the owner would
  // keep the empty state from showing.
  const children = dependentMembers.filter(({ is_main_member }) => !is_main_member);
  // While a load runs, the spinner replaces the body and the footer is gone, so nobody can start
  // adding from here before the members are in. The toast stands outside that switch and shows
  // during a load as well. Its key is the message, so a different message mounts a new toast. For
  // a press on a card `onDone` comes first, then the family records; with neither, cards can't be
  // pressed.
  return (
    <Screen
      invert
      testID="manage_profiles"
      renderHeader={({ onBackPress }) => (
        <Header
          invert
          showBack
          centerTitle={content().getString('tab.profile.manage.profiles')}
          onLeftIconPress={onBackPress}
        />
      )}
      renderFooter={() =>
        offersAdding &&
        !isBusy && (
          <ScreenFooter>
            <ZelkButton
              title={content().getString('profile.manage.dependents.add.child.cta')}
              decorations={addsInPortal ? PORTAL_MARK : undefined}
              onPress={() => model.addChild()}
            />
          </ScreenFooter>
        )
      }
    >
      {isBusy ? (
        <Activity />
      ) : (
        <Page gap={Spacing.betweenSections}>
          {children.length ? (
            <Children
              members={children}
              hasEpicId={hasEpicId}
              onPress={onDone ? (child) => void model.choose(child) : hasFamilyRecords ? openRecord : undefined}
            />
          ) : (
            <NoChildren
              {...{ hasEpicId, addsInPortal }}
              onLink={canLinkChildren ? () => model.linkChildren() : undefined}
            />
          )}
          {offersAdding && (
            <View style={styles.group}>
              <Heading>{content().getString('profile.manage.dependents.add.title')}</Heading>
              <Markdown typo={Typography.BodyMobile}>
                {content().getString('profile.manage.dependents.add.label.markdown')}
              </Markdown>
            </View>
          )}
        </Page>
      )}
      {!!successToastMessage && (
        <View style={styles.toast}>
          <ZelkToast key={successToastMessage} message={successToastMessage} onDismiss={dismissToast} />
        </View>
      )}
    </Screen>
  );
});

export const ManageProfilesScreen = mapNavigationToProps(Routes.ManageProfiles, ['onDone'])(ManageProfiles);

/**
 * Declared below the component that uses it, which works because it is read at render time, when
 * the module has finished loading. The styles at the end rely on the same.
 */
const openRecord = ({ id, name }: DependentMember) =>
  NavService.navigate(Routes.MeSection, { memberId: id, memberName: name });

interface ChildrenProps {
  members: DependentMember[];
  hasEpicId: boolean;
  /**
   * Undefined makes the cards plain: they take no press and show no chevron.
   */
  onPress: ((child: DependentMember) => void) | undefined;
}

function Children({ members, hasEpicId, onPress }: ChildrenProps) {
  return (
    <View style={styles.cards}>
      <Heading>
        {hasEpicId
          ? content().getString('profile.manage.dependents.verify.mrn', 'Sync and manage children')
          : content().getString('profile.manage.dependents.verify')}
      </Heading>
      {members.map((member) => (
        <Card
          key={member.id}
          testID={`memberListItem.${member.id}`}
          style={styles.member}
          onPress={onPress && (() => onPress(member))}
        >
          <ProfileAvatar type="big" color={member.color} letter={member.name} />
          <View style={styles.name}>
            <Text typo={Typography.BodyMobileBold}>{member.name}</Text>
            <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
              {getAgeGenderString(member.age, member.gender)}
            </Text>
          </View>
          {onPress && <Icon name="chevron" size={20} color={Color.TextSecondary} flipRTL />}
        </Card>
      ))}
    </View>
  );
}

interface NoChildrenProps {
  hasEpicId: boolean;
  addsInPortal: boolean;
  /**
   * Undefined hides the link button, as in editions where the hospital's record plays no part for
   * children.
   */
  onLink: (() => void) | undefined;
}

function NoChildren({ hasEpicId, addsInPortal, onLink }: NoChildrenProps) {
  const invitation = content().getLongString('profile.manage.dependents.add.child.cta.header', '');
  // The view is reported with the same text that is shown below the card. It is sent after
  // mounting, and again only if that text changes, not on every redraw.
  useEffect(() => {
    void Container.getInstance(Ids.Analytics).trackDisclaimerView(
      DisclaimerTargets.MANAGE_PROFILES_EMPTY_STATE,
      invitation,
    );
  }, [invitation]);

  // The youngest age differs by edition, so it goes into the text as a parameter. The result joins
  // the title in one string, which a screen reader then reads as a single heading.
  const ages = content().getString('profile.manage.empty.state.ages', '(3 - 17)', {
    youngest: getEditionRules().youngestChild,
  });
  return (
    <View style={styles.cards}>
      <Card style={styles.cards}>
        <View aria-hidden style={styles.illustration}>
          <Illustration icon={Users} badge={Plus} />
        </View>
        <Text typo={Typography.H3Mobile} align="center" accessibilityRole="header">
          {`${content().getString('profile.manage.empty.state.title')} ${ages}`}
        </Text>
        <Text typo={Typography.BodyMobile} color={Color.TextSecondary} align="center">
          {hasEpicId
            ? content().getString(
                'profile.manage.empty.state.description.mrn',
                'Once you have children on registered on Qorb-Link you can sync them here.',
              )
            : content().getString('profile.manage.empty.state.description')}
        </Text>
        {onLink && (
          <ZelkButton
            title={content().getString('profile.manage.dependents.link.cta')}
            variant={ButtonVariant.Outlined}
            decorations={addsInPortal ? PORTAL_MARK : undefined}
            onPress={onLink}
          />
        )}
      </Card>
      <Text typo={Typography.BodyMobileBold} align="center" accessibilityRole="header">
        {invitation}
      </Text>
    </View>
  );
}

function Heading({ children }: { children: string | undefined }) {
  return (
    <Text typo={Typography.H3Mobile} accessibilityRole="header">
      {children}
    </Text>
  );
}

/**
 * Only a dismissal is tracked as a press. Leaving the screen calls `forgetToast` directly, so it
 * clears the message without being counted.
 */
function dismissToast(): void {
  trackMemberPress(ButtonPressTargets.DEPENDENT_MEMBER_DISMISS);
  forgetToast();
}

function forgetToast(): void {
  // The store outlives this screen, so a message left in it would show again on the next visit.
  // The action lets MobX accept the change from outside the store.
  runInAction(() => (memberProvider.successToastMessage = undefined));
}

const styles = StyleSheet.create({
  group: { gap: Spacing.inGroup },
  cards: { gap: Spacing.betweenCards },
  illustration: { alignSelf: 'center' },
  member: { flexDirection: 'row', alignItems: 'center', gap: Spacing.inCard },
  name: { flex: 1 },
  toast: { position: 'absolute', start: Spacing.margin, end: Spacing.margin, bottom: 0, pointerEvents: 'none' },
});
