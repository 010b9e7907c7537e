/*
 * Loads the members after a press, then goes straight to the health profile or asks in a bottom
 * sheet whose history is meant. The model that was loaded is the one handed to the sheet, so its
 * rows show the same members that were counted.
 */
import { StyleSheet, View } from 'react-native';
import { raiseAlert } from '#/common-components/src/alerts/raise-alert';
import { ProfileRow } from '#/common-components/src/form-inputs/profile-row';
import { NavService } from '#/navigation/src/nav-service';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { inThisSession } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { tellApart } from '#/utils/src/members/for-child';
import { MeProfileIcon } from '#/zelkui/src/vector-icons/me-profile-icon';
import { MembersModel } from './models/members-model';

const log = createLogger('app/src/profile-tab/open-medical-history');

/** Opens a member's medical history. A family is asked first whose. */
export const openMedicalHistory = oneRunAtATime(async () => {
  const content = Container.getInstance(Ids.Content);
  // Taken before the first await, so that the check below is about the session in which the row
  // was pressed.
  const isSameSession = inThisSession();
  const model = new MembersModel();
  try {
    await model.init();
  } catch (error) {
    log.error('The members were not loaded', error);
    void raiseAlert({
      title: content.getString('common.error', 'Something went wrong'),
      message: content.getString('common.error.server.body'),
    });
    // After a failed load the alert is all that happens; going on would count members that were
    // never loaded.
    return;
  }
  // The load takes time, and meanwhile the user may have logged out or left the tab. A sheet
  // opened then would cover some other screen.
  if (!isSameSession() || NavService.getCurrentRouteName() !== Routes.ProfileTab) return;
  // With 0 or 1 members there is nothing to choose, so an empty list goes this way too; from 2 on
  // the sheet asks.
  if (model.members.length < 2) return NavService.navigate(Routes.HealthProfile);
  NavService.navigate(Routes.BottomSheet, {
    title: content.getString('tab.profile.medical_history.whose'),
    children: <Members model={model} />,
    useChildrenHeight: true,
    // The sheet leaves by itself; with this it has a cross.
    handleClose: () => {},
  });
});

function Members({ model }: { model: MembersModel }) {
  const leave = useLeaveOwnRoute();
  return (
    <View style={styles.rows}>
      {model.members.map((member) => (
        <ProfileRow
          key={member.id}
          title={tellApart(member, 'name')}
          IconComponent={MeProfileIcon}
          onPress={() => {
            leave();
            model.onEditMemberPress(member);
          }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ rows: { paddingHorizontal: Spacing.margin, paddingBottom: Spacing.underHeader } });
