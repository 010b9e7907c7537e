/*
 * Shows the account's members as a list whose rows open that member's profile section, with a
 * footer button for adding a child when a feature flag allows it. Each focus of the screen fetches
 * the members into the shared provider; the page observes that provider, so it redraws when the
 * list there changes. With no members it shows a spinner while loading and a retry state
 * afterwards, whereas members already known stay visible during a refetch.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Screen } from '#/common-components/src/screen/screen';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { tellApart } from '#/utils/src/members/for-child';
import { type DependentMember, memberProvider } from '#/utils/src/members/member-provider';
import { useIsFocusEffect } from '#/utils/src/screen/use-is-focus-effect';
import { Activity } from '#/zelkui/src/decorators/activity';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { Header } from '#/zelkui/src/header/header';
import { ListItem } from '#/zelkui/src/list-item/list-item';
import { ListWithSeperator } from '#/zelkui/src/list-with-seperator/list-with-seperator';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { Svg } from '#/zelkui/src/svg/svg';
import { View } from '#/zelkui/src/view/view';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { startAddingChild } from '../manage-profiles/start-adding-child';
import { ProfileAvatar } from '../profile-picker/profile-avatar';

/** The account's members, each leading to their health profile. */
export const MembersPage = observer(function MembersPage() {
  const content = Container.getInstance(Ids.Content);
  const mayAddChildren = useLaunchdarklyBoolean('profile-manage-health-profile-add-children', false);
  // Starts as true so that the first render, before focus has triggered a fetch, shows the spinner
  // and not the failed state.
  const [isLoading, setLoading] = useState(true);
  const members = memberProvider.dependentMembers;

  async function load(): Promise<void> {
    setLoading(true);
    await memberProvider.fetchMembers();
    setLoading(false);
  }
  // Tied to focus and not to mounting, so that coming back from another screen fetches again and a
  // child added there can show up.
  useIsFocusEffect({ onDidFocus: () => void load() });

  return (
    <Screen
      invert
      testID="account"
      renderHeader={({ onBackPress }) => (
        <Header invert showBack centerTitle={content.getString('members.header.title')} onLeftIconPress={onBackPress} />
      )}
      renderFooter={() =>
        mayAddChildren && (
          <ScreenFooter>
            <ZelkButton
              testID="members.add_member_btn"
              title={content.getString('members.footer.cta.title')}
              onPress={addChild}
            />
          </ScreenFooter>
        )
      }
    >
      {members.length === 0 && (isLoading ? <Activity /> : <FailedState onRetry={load} />)}
      {members.length > 0 && (
        <ListWithSeperator
          data={members}
          renderRow={({ item, index }) => <MemberListItem member={item} index={index} />}
        />
      )}
    </Screen>
  );
});

function MemberListItem({ member, index }: { member: DependentMember; index: number }) {
  // The icon box is 90 wide for everyone, so the smaller 70 pictures stay centred and the titles
  // line up.
  const size = member.is_main_member ? 90 : 70;
  // An empty display_name falls back to name as well, since the choice goes by truthiness.
  const name = tellApart(member, member.display_name ? 'display_name' : 'name');
  const uri = member.avatar_url;
  // Keeps the address that failed, not a mere flag: when the member gets a new avatar_url the two
  // differ and the new picture is tried.
  const [failedUri, setFailedUri] = useState<string>();
  return (
    <ListItem
      testID={`memberListItem.${index}`}
      title={name}
      description={member.description}
      renderIcon={() => (
        <View width={90} height={90} alignItems="center" justifyContent="center">
          {uri && uri !== failedUri ? (
            <Svg source={{ uri }} style={{ width: size, height: size }} onError={() => setFailedUri(uri)} />
          ) : (
            <ProfileAvatar type="tile" color={member.color} letter={name} />
          )}
        </View>
      )}
      onPress={() => NavService.navigate(Routes.MeSection, { memberId: member.id, memberName: member.name })}
    />
  );
}

function addChild(): void {
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.MEMBERSPAGE_PRESSED_ADDCHILD);
  startAddingChild();
}
