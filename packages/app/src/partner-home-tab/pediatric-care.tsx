/*
 * Offers to add a child, with an invitation card and with a hint below the member picker. The card
 * appears once the storage has answered that it wasn't declined before, and reports an experiment
 * when it does. Declining first tells the parent, which opens the hint, and then stores a marker
 * for later mounts. The card doesn't hide itself at that point: the parent takes it away when the
 * hint is closed.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { ProfilePicker } from '#/me/src/profile-picker/profile-picker';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { createLogger } from '#/utils/src/logging/create-logger';
import { memberProvider } from '#/utils/src/members/member-provider';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { readableColor } from '#/zelkui/src/style/readable-color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';

const log = createLogger('app/src/partner-home-tab/pediatric-care');

/**
 * Shared with the home tab, which checks the same flag before it renders the invitation; it also
 * names the experiment.
 */
export const PEDIATRIC_CARE_FLAG = 'pediatric-care-widget-on-home-tab';
/** Phones already keep it under this spelling. */
const DECLINED = 'isDisclaimerPecidatricCareShowed';

/** Invites to add a child, unless the member has declined, or the hospital's records have brought the family in. */
export const PediatricCare = observer(function PediatricCare(props: { onSecondaryButtonPress: () => void }) {
  const content = Container.getInstance(Ids.Content);
  const analytics = Container.getInstance(Ids.Analytics);
  const storage = Container.getInstance(Ids.AsyncStorage);
  // Starts as `false`, so that a member who has declined doesn't see the card flash up before the
  // storage answers.
  const [mayInvite, setMayInvite] = useState(false);
  // The family counts as brought in only when both signs are there. Two dependents together with
  // `hasEpicId` hide the card; two without it, or one with it, still leave it visible.
  const isShown = mayInvite && (memberProvider.dependentMembers.length <= 1 || !memberProvider.hasEpicId);

  // Any stored text counts as declined, whatever it says. When the read fails the card is shown,
  // so a broken storage costs a repeated invitation and not a lost one.
  useEffect(() => {
    storage.getItem(DECLINED).then(
      (marker) => setMayInvite(!marker),
      (error) => {
        log.warn('Whether the invitation was declined could not be read', error);
        setMayInvite(true);
      },
    );
  }, [storage]);

  // Depends on `isShown`, so the event is sent when the card becomes visible and not again on each
  // render. If it disappears and returns, it is sent once more.
  useEffect(() => {
    const experiment = { experiment_name: PEDIATRIC_CARE_FLAG, entry_point: 'home_screen', experiment_group: 'ON' };
    if (isShown) void analytics.trackExperimentEntered(experiment);
  }, [analytics, isShown]);

  // The parent is told first, so the hint doesn't wait for the storage. The press is tracked only
  // after the marker has been stored; if storing fails, that is logged, and the invitation can
  // come back on the next mount.
  const decline = () => {
    props.onSecondaryButtonPress();
    storage.setItem(DECLINED, 'true').then(
      () => analytics.trackButtonPress(ButtonPressTargets.PEDIATRIC_CARE_WIDGET_NOT_NOW),
      (error) => log.warn('That the invitation was declined could not be stored', error),
    );
  };

  // Stores no marker, so someone who leaves the form without adding a child can be invited again.
  const addChild = () => {
    NavService.navigate(Routes.ManageProfiles, { mode: 'add' });
    void analytics.trackButtonPress(ButtonPressTargets.PEDIATRIC_CARE_WIDGET_ADD_A_CHILD);
  };

  // Has to stay below the hooks: they must run in the same order on every render, also while the
  // card is hidden.
  if (!isShown) return null;
  return (
    <View backgroundColor={Color.BackgroundNotChat} style={styles.invitation}>
      <Text accessibilityRole="header" typo={Typography.InfoInfoBold} style={styles.title}>
        {content.getString('home.tab.pediatric_care.title')}
      </Text>
      <Text typo={Typography.BodyMobile} style={styles.subtitle}>
        {content.getString('home.tab.pediatric_care.subtitle')}
      </Text>
      <View style={styles.buttons}>
        <Button
          type={ButtonType.Attribute}
          title={content.getString('home.tab.pediatric_care.secondary_button')}
          style={styles.button}
          onPress={decline}
        />
        <Button
          noShadow
          title={content.getString('home.tab.pediatric_care.primary_button')}
          style={styles.button}
          onPress={addChild}
        />
      </View>
    </View>
  );
});

interface TooltipProps {
  /**
   * The parent's wish alone; with the flag off the hint stays closed.
   */
  isTooltipOpen: boolean;
  onPress: () => void;
}

/** The member picker, and below it the hint that children can also be added there later. */
export function PediatricCareTooltip({ isTooltipOpen, onPress }: TooltipProps) {
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  // The hook comes first in the condition on purpose. After `isTooltipOpen &&` it would be skipped
  // while the tooltip is closed, and the number of hooks would change between renders.
  const isOpen = useLaunchdarklyBoolean(PEDIATRIC_CARE_FLAG, false) && isTooltipOpen;
  // While the hint is open, the picker takes on the same background, so that the two are seen to
  // belong together. The button's text colour is derived from the colour behind it and has to
  // change along with it.
  return (
    <View style={styles.anchor}>
      <View backgroundColor={isOpen ? Color.BackgroundNotChat : undefined} style={styles.picker}>
        <ProfilePicker hideSelectedMemberLogo titleContentfulKey="profile.picker.home.placeholder.name" />
      </View>
      {isOpen && (
        <View role="alert" backgroundColor={Color.BackgroundNotChat} style={styles.tooltip}>
          <View backgroundColor={Color.BackgroundNotChat} style={styles.tip} />
          <Text typo={Typography.BodyMobile}>{content.getString('home.tab.pediatric_care.tooltip_text')}</Text>
          <Button
            noShadow
            title={content.getString('home.tab.pediatric_care.tooltip_button', 'Okay')}
            colorOverride={readableColor(theme, Color.BrandSecondary)}
            style={[styles.okay, { backgroundColor: colorFromTheme(theme, Color.BrandSecondary) }]}
            onPress={() => onPress()}
          />
        </View>
      )}
    </View>
  );
}

/**
 * The tooltip hangs from the lower edge of the anchor and takes no room, so the sections below
 * don't move when it opens. Its tip is a 12-point square turned by 45 degrees; moved up by half
 * its side, 6, it has its centre on the tooltip's upper edge, and one corner points at the picker.
 */
const styles = StyleSheet.create({
  invitation: { gap: Spacing.inGroup, marginTop: 20, marginHorizontal: 16, padding: Spacing.inCard, borderRadius: 4 },
  title: { textTransform: 'uppercase' },
  subtitle: { fontSize: 17, lineHeight: 24 },
  buttons: { flexDirection: 'row', gap: Spacing.betweenCards, marginTop: Spacing.inGroup },
  button: { flex: 1, minHeight: 40, paddingVertical: 0, paddingHorizontal: Spacing.inGroup },
  anchor: { flex: 1 },
  picker: { alignSelf: 'flex-start', maxWidth: '100%', paddingHorizontal: Spacing.inGroup, borderRadius: 8 },
  tooltip: {
    position: 'absolute',
    top: '100%',
    start: 0,
    end: 0,
    gap: Spacing.betweenCards,
    marginTop: Spacing.betweenCards,
    padding: Spacing.inCard,
    borderRadius: 8,
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.24)',
  },
  tip: { position: 'absolute', top: -6, start: 24, width: 12, height: 12, transform: [{ rotate: '45deg' }] },
  okay: { alignSelf: 'flex-end', minWidth: '30%' },
});
