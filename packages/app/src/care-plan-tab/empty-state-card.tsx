/*
 * Draws the card that stands where the care plan has nothing to list, was hidden or failed to
 * load. The icon is the single key: it selects a row of the looks table, and that row decides the
 * illustration, the texts, the button and what is reported to analytics. Callers add only what
 * varies, such as an extra line, the action of the button or a second button. The IsOwnPlan
 * context, set from above, changes how the description is looked up.
 */
import { type ComponentType, createContext, useContext, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ErrorViewTargets } from '#/services/src/targets/error-view-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { Spacing } from '#/theme/src/spacing';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { memberProvider } from '#/utils/src/members/member-provider';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ClinicianNoteIcon } from '#/zelkui/src/vector-icons/clinician-note-icon';
import { EmptyCarePlanIcon } from '#/zelkui/src/vector-icons/empty-care-plan-icon';
import { ErrorIcon } from '#/zelkui/src/vector-icons/error-icon';
import { LabsIcon } from '#/zelkui/src/vector-icons/labs-icon';
import { PrescriptionIcon } from '#/zelkui/src/vector-icons/prescription-icon';
import { ReferralsIcon } from '#/zelkui/src/vector-icons/referrals-icon';
import { TasksIcon } from '#/zelkui/src/vector-icons/tasks-icon';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

/**
 * Only the illustration is required. The card skips a part whose key is absent, so an entry in the
 * table can be as short as an illustration and a description.
 */
interface Look {
  illustration: ComponentType;
  /** Content keys. */
  title?: TextKey;
  description?: TextKey;
  /** Stands in for a description that the content lacks. */
  fallback?: string;
  /**
   * Decides whether there are buttons at all: without this key the card shows none, even if the
   * caller passes onPress or secondary.
   */
  primaryButtonTitle?: TextKey;
  /**
   * Sent to analytics on a press. Where it is absent the press still runs the caller's action, but
   * nothing is reported.
   */
  primaryButtonTarget?: string;
  primaryButtonVariant?: ButtonVariant;
  primaryButtonTestID?: string;
  /**
   * Reported as a screen view. Looks without it are parts of a larger screen or, like the error,
   * are reported in another way.
   */
  screen?: string;
}

export const EmptyCareIcons = {
  EMPTY_CARE_PLAN: 'EmptyCarePlan',
  HIDDEN_CARE_PLAN: 'HiddenCarePlan',
  EMPTY_UPCOMING_TESTS: 'EmptyUpcomingTest',
  CLINICIAN_NOTE: 'ClinicianNote',
  LABS: 'Labs',
  PRESCRIPTION: 'Prescription',
  TASKS: 'Tasks',
  REFERRALS: 'Referrals',
  ERROR: 'Error',
} as const;
/**
 * Shares its name with the constant, so one import serves both as value and as type. The type is
 * the union of the strings, such as 'Labs', and not of the upper-case keys.
 */
export type EmptyCareIcons = (typeof EmptyCareIcons)[keyof typeof EmptyCareIcons];

/**
 * The check at the end of the table makes the compiler demand an entry for each icon, so a new
 * icon without a look does not build. Keys and targets are checked against Look there as well.
 */
const looks = {
  [EmptyCareIcons.EMPTY_CARE_PLAN]: {
    illustration: EmptyCarePlanIcon,
    title: 'care.plan.empty.heading',
    description: 'care.plan.empty.description',
    primaryButtonTitle: 'care.plan.empty.button',
    primaryButtonTarget: ButtonPressTargets.SEARCH_SYMPTOM,
    primaryButtonTestID: 'care-plan-get-started-button',
    screen: ScreenViewTargets.CARE_PLAN_EMPTY_SCREEN,
  },
  /** A teenager's plan is theirs alone. */
  [EmptyCareIcons.HIDDEN_CARE_PLAN]: {
    illustration: EmptyCarePlanIcon,
    title: 'care.plan.hidden.heading.peds',
    description: 'care.plan.hidden.description.peds',
    primaryButtonTitle: 'care.plan.hidden.button.peds',
    primaryButtonTarget: ButtonPressTargets.SEARCH_SYMPTOM,
  },
  [EmptyCareIcons.EMPTY_UPCOMING_TESTS]: {
    illustration: LabsIcon,
    title: 'care.plan.empty.upcoming.tests.heading',
    primaryButtonTitle: 'care.plan.empty.upcoming.tests.button',
    primaryButtonTarget: ButtonPressTargets.VIEW_ALL_LAB_TESTS,
    primaryButtonVariant: ButtonVariant.Outlined,
    screen: ScreenViewTargets.CARE_PLAN_EMPTY_UPCOMING_TESTS_SCREEN,
  },
  [EmptyCareIcons.CLINICIAN_NOTE]: {
    illustration: ClinicianNoteIcon,
    description: 'care.plan.notes.empty.description',
  },
  [EmptyCareIcons.LABS]: { illustration: LabsIcon, description: 'care.plan.tests.empty.description' },
  [EmptyCareIcons.PRESCRIPTION]: {
    illustration: PrescriptionIcon,
    description: 'care.plan.prescriptions.empty.description',
  },
  [EmptyCareIcons.TASKS]: { illustration: TasksIcon, description: 'care.plan.tasks.empty.description' },
  [EmptyCareIcons.REFERRALS]: {
    illustration: ReferralsIcon,
    description: 'care.plan.referrals.empty.description',
    fallback: 'You don’t have any referrals from Redu Rivore.',
  },
  [EmptyCareIcons.ERROR]: {
    illustration: ErrorIcon,
    title: 'care.plan.error.title',
    description: 'care.plan.error.description',
    primaryButtonTitle: 'care.plan.error.primary.button',
  },
} satisfies Record<EmptyCareIcons, Look>;

/** Whether the plan is the account holder's own, also while a child is the active member. */
export const IsOwnPlan = createContext(false);

interface EmptyStateCardProps {
  icon: EmptyCareIcons;
  /** Follows the description. */
  more?: string;
  /**
   * Runs on a press of the primary button, after the press has been handed to analytics.
   */
  onPress?: () => void;
  /**
   * Drawn to the left of the primary button and only together with it. Its presses are not
   * reported here, so the caller has to do that if it wants them counted.
   */
  secondary?: { title: string | undefined; onPress: () => void };
}

/** What a card of the tab, or the tab itself, says when it has nothing to list. */
export function EmptyStateCard({ icon, more, onPress, secondary }: EmptyStateCardProps) {
  // Widened to Look on purpose: the entries differ in shape, and an optional part such as fallback
  // could not be read from their union without a type error.
  const look: Look = looks[icon];
  // A context is passed only for the holder's own plan. Without a provider above, IsOwnPlan is
  // false and the description is looked up with no context, though the active member's name is
  // still given.
  const context = useContext(IsOwnPlan) ? { is_child: false } : undefined;
  const content = Container.getInstance(Ids.Content);
  // Governs the whole row of buttons: with the flag off, the secondary one goes too.
  const hasButtons = useLaunchdarklyBoolean('enable-empty-care-plan-action-button', true);
  // Undefined where the look has no button. The double negation in the markup also covers an empty
  // text from the content, so no button is drawn without a label.
  const button = look.primaryButtonTitle && content.getString(look.primaryButtonTitle);
  useReport(icon);

  // Tracking is not awaited, so the caller's action starts at once. The error look has a button
  // but no target, so a press there goes straight to onPress.
  const press = () => {
    if (look.primaryButtonTarget) {
      void Container.getInstance(Ids.Analytics).trackButtonPress(look.primaryButtonTarget, {
        context: contextTypes.CARE_PLAN_TAB,
        ctaText: button,
      });
    }
    onPress?.();
  };

  // The illustration is hidden from screen readers because the texts carry the meaning. A
  // description missing from the content falls back to the look's own text or to an empty one; of
  // the looks above, only the referrals have such a text.
  return (
    <View style={styles.card}>
      <View aria-hidden>
        <look.illustration />
      </View>
      {look.title && (
        <Text accessibilityRole="header" typo={Typography.H3Mobile} align="center">
          {content.getString(look.title)}
        </Text>
      )}
      {look.description && (
        <Text typo={Typography.BodyMobile} color={Color.TextSecondary} align="center">
          {content.getString(
            look.description,
            look.fallback ?? '',
            { name: memberProvider.activeMember?.name },
            context,
          )}
        </Text>
      )}
      {!!more && (
        <Text typo={Typography.BodyMobile} color={Color.TextSecondary} align="center">
          {more}
        </Text>
      )}
      {hasButtons && !!button && (
        <View style={styles.buttons}>
          {secondary && (
            <ZelkButton
              fixedWidth
              title={secondary.title}
              variant={ButtonVariant.Outlined}
              onPress={secondary.onPress}
            />
          )}
          <ZelkButton
            fixedWidth
            title={button}
            variant={look.primaryButtonVariant}
            testID={look.primaryButtonTestID}
            onPress={press}
          />
        </View>
      )}
    </View>
  );
}

/** Each time that it is drawn. */
function useReport(icon: EmptyCareIcons): void {
  // There is no dependency list, so the effect runs after every render of the card and not just
  // after the first. Adding a list would change how many views are counted.
  useEffect(() => {
    const { screen }: Look = looks[icon];
    const analytics = Container.getInstance(Ids.Analytics);
    // The name is given twice so that the view is recorded under the look's screen and not under
    // the route that the card happens to be on.
    if (screen) void analytics.trackScreenView(screen, { overrideScreenName: screen });
    if (icon === EmptyCareIcons.ERROR) void analytics.trackErrorView(ErrorViewTargets.CARE_PLAN_ERROR);
  });
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: Spacing.betweenCards },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: Spacing.betweenCards, marginTop: Spacing.inGroup },
});
