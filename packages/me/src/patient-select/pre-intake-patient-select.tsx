/*
 * Shows the members as a grid of tiles with one more tile for a new profile, and hands the chosen
 * member's id to the callback from the route params. The screen doesn't close itself on a choice;
 * it awaits the callback and reports the selection only once that has succeeded. Members come from
 * the shared provider, which the screen observes, and mapNavigationToProps supplies the callback
 * and the child filter as props.
 */
import Plus from 'lucide-react-native/icons/plus';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { NavService } from '#/navigation/src/nav-service';
import type { ParamsOf } from '#/navigation/src/route-params';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { Spacing } from '#/theme/src/spacing';
import { createLogger } from '#/utils/src/logging/create-logger';
import { tellApart } from '#/utils/src/members/for-child';
import { memberProvider } from '#/utils/src/members/member-provider';
import { Card } from '#/zelkui/src/card/card';
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import { Page } from '#/zelkui/src/page/page';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ProfileAvatar } from '../profile-picker/profile-avatar';

const log = createLogger('me/src/patient-select/pre-intake-patient-select');
const screen_name = ScreenViewTargets.INTAKE_PROFILE_PICKER;

const PatientSelect = observer(function PatientSelect({
  onSelectProfile,
  isForChild = false,
}: ParamsOf<typeof Routes.IntakeProfilePicker>) {
  const content = Container.getInstance(Ids.Content);
  const analytics = Container.getInstance(Ids.Analytics);
  const outline = colorFromTheme(useTheme(), Color.TextSecondary);
  // With isForChild false the first test lets everyone through; with true only members who aren't
  // the main one remain.
  const members = memberProvider.dependentMembers.filter(({ is_main_member }) => !isForChild || !is_main_member);

  // The void makes the effect return undefined; React would take a returned promise for a cleanup
  // function.
  useEffect(() => void analytics.trackScreenView(screen_name), [analytics]);

  // A callback that throws or rejects is logged and ends here, so the picker stays open for
  // another try and no PROFILE_SELECTED event is sent. The await covers both plain and async
  // callbacks.
  const choose = async (memberId: string) => {
    try {
      await onSelectProfile(memberId);
    } catch (error) {
      log.error('The visit did not start for the chosen member', error);
      return;
    }
    // The type is looked up by id at this point, after the callback; an id without a member in the
    // provider counts as a dependent child.
    void analytics.trackButtonPress(ButtonPressTargets.PROFILE_SELECTED, {
      screen_name,
      extra_parameter_name: 'chosen_profile_type',
      extra_parameter_value: memberProvider.getMemberById(memberId)?.is_main_member
        ? 'primary_member'
        : 'dependent_member_child',
    });
  };

  const add = () => {
    NavService.navigate(Routes.ManageProfiles);
    void analytics.trackButtonPress(ButtonPressTargets.NEW_PROFILE, { screen_name });
  };

  return (
    <Screen
      invert
      testID="intake_profile_picker"
      renderHeader={({ onBackPress }) => (
        <Header
          invert
          centerTitle={content.getString('preIntake.selectProfile.header')}
          rightIconName="closeX"
          accessibilityLabelRightBtn={content.getString('common.close')}
          onRightIconPress={onBackPress}
        />
      )}
    >
      <Page>
        <Text accessibilityRole="header" typo={Typography.H1Mobile}>
          {content.getString('preIntake.selectProfile.text')}
        </Text>
        <View style={styles.grid}>
          {members.map((member) => (
            <Tile key={member.id} label={tellApart(member, 'name')} onPress={() => choose(member.id)}>
              <ProfileAvatar type="tile" color={member.color} letter={member.name} />
            </Tile>
          ))}
          <Tile label={content.getString('preIntake.selectProfile.new')} onPress={add}>
            <View style={[styles.plus, { borderColor: outline }]}>
              <Plus size={24} color={outline} />
            </View>
          </Tile>
        </View>
      </Page>
    </Screen>
  );
});

/** Asks a family whom a visit is for. */
export const PreIntakePatientSelect = mapNavigationToProps(Routes.IntakeProfilePicker, [
  'onSelectProfile',
  'isForChild',
])(PatientSelect);

/**
 * Two tiles fill a row, as each wrapper takes half the width. The card grows to the wrapper's
 * height, so a tile whose label wraps doesn't leave its neighbour shorter.
 */
function Tile({ label, onPress, children }: { label: string | undefined; onPress: () => void; children: ReactNode }) {
  return (
    <View style={styles.half}>
      <Card style={styles.tile} onPress={onPress}>
        {children}
        <Text typo={Typography.BodyMobileBold} align="center">
          {label}
        </Text>
      </Card>
    </View>
  );
}

/**
 * Half the gap goes round each tile, so two neighbours together give the full betweenCards. The
 * grid's negative margin takes the same half off its outer edge, which keeps the outer tiles flush
 * with the page.
 */
const AROUND_TILE = Spacing.betweenCards / 2;

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -AROUND_TILE },
  half: { width: '50%', padding: AROUND_TILE },
  tile: { flexGrow: 1, alignItems: 'center', gap: Spacing.betweenCards, paddingVertical: Spacing.underHeader },
  plus: { alignItems: 'center', justifyContent: 'center', width: 48, height: 48, borderWidth: 2, borderRadius: 24 },
});
