/*
 * Opens a bottom sheet for one lab order, with a row for the instructions and a row for the
 * order's document. The exported function reports the press and navigates to the sheet; the rows
 * then leave the sheet before they open what was chosen. How a row looks comes from a table keyed
 * by its type, and whether it can be pressed depends only on its being given an action.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { Spacing } from '#/theme/src/spacing';
import { readFlag } from '#/utils/src/feature-flags/read-flag';
import type { LabOrderRecord } from '#/wire/src/care-plan';
import { navigateToBottomSheet } from '#/zelkui/src/bottom-sheet/navigate-to-bottom-sheet';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { InstructionsIcon } from '#/zelkui/src/vector-icons/instructions-icon';
import { LabOrderIcon } from '#/zelkui/src/vector-icons/lab-order-icon';
import { LabResultsIcon } from '#/zelkui/src/vector-icons/lab-results-icon';
import type { VectorIconProps } from '#/zelkui/src/vector-icons/vector-icon';
import { openDocument } from '../open-document';
import { handleReadInstructionsV2, readTestInstructions } from './lab-instructions';

export function handleInstructionsAndDetails(lab: LabOrderRecord): void {
  const title = Container.getInstance(Ids.Content).getString(
    'care.plan.tests.instructions.and.details.bottom.sheet.title',
    'Instructions & details',
  );
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.LAB_DETAILS, {
    ctaText: title,
    labOrderId: lab.id,
  });
  // The one title is both the sheet's heading and the text reported for the press, so the two
  // match.
  navigateToBottomSheet(title, <LabDetailsBottomSheet lab={lab} />, undefined, ScreenViewTargets.LAB_DETAILS);
}

function LabDetailsBottomSheet({ lab }: { lab: LabOrderRecord }) {
  // Obtained during render, since it is a hook, and called later by both handlers. Each calls it
  // before opening the next screen, so that it acts on the sheet's route and not on the new one.
  const leave = useLeaveOwnRoute();
  const document = getLabOrderFileUrl(lab);

  const handleReadInstructions = () => {
    leave();
    // Read at the moment of the press. The hook form of the flag could not be used inside a
    // handler.
    if (readFlag('enable-care-plan-grouped-labs', false)) handleReadInstructionsV2(lab);
    else readTestInstructions(lab);
  };
  const handleOrderDetails = (uri: string) => {
    // This is the id of the nested order, not that of the lab record reported when the sheet
    // opened. Without it the document still opens, but the tap is not tracked.
    const id = lab.order?.id;
    if (id) void Container.getInstance(Ids.Analytics).trackLabOrderDetailsTapped(id);
    leave();
    openDocument(uri, 'care.plan.tests.bottom.sheet.view.order.details.share', ScreenViewTargets.LAB_ORDER_DETAILS);
  };

  return (
    <View style={styles.rows}>
      <BottomSheetItem type={BottomSheetItemTypes.INSTRUCTIONS} onPress={handleReadInstructions} />
      <BottomSheetItem
        type={BottomSheetItemTypes.LAB_ORDER}
        onPress={document ? () => handleOrderDetails(document) : undefined}
      />
    </View>
  );
}

/**
 * An empty address counts as none, so the order's own file is tried next. If that is missing or
 * empty too, the row for the document is disabled.
 */
const getLabOrderFileUrl = ({ fileUrl, order }: LabOrderRecord) => fileUrl || order?.fileUrl;

const BottomSheetItemTypes = {
  INSTRUCTIONS: 'instructions',
  LAB_ORDER: 'lab_order',
  /** In no sheet yet: a test with results has a button of its own. */
  LAB_RESULTS: 'lab_results',
} as const;
/**
 * The union of the strings, such as 'lab_order', under the same name as the constant.
 */
type BottomSheetItemTypes = (typeof BottomSheetItemTypes)[keyof typeof BottomSheetItemTypes];

/**
 * The look of a row. It holds content keys and not texts, which are looked up when the row is
 * drawn.
 */
interface Look {
  icon: ComponentType<VectorIconProps>;
  title: TextKey;
  /** Stands below the title while there is something to open. */
  subtitle?: TextKey;
}

/**
 * Each type must have an entry here or the table does not compile, including the type that no
 * sheet draws.
 */
const looks = {
  [BottomSheetItemTypes.INSTRUCTIONS]: {
    icon: InstructionsIcon,
    title: 'care.plan.tests.bottom.sheet.view.instructions',
  },
  [BottomSheetItemTypes.LAB_ORDER]: { icon: LabOrderIcon, title: 'care.plan.tests.bottom.sheet.view.lab.order' },
  [BottomSheetItemTypes.LAB_RESULTS]: {
    icon: LabResultsIcon,
    title: 'care.plan.tests.bottom.sheet.view.lab.results',
    subtitle: 'care.plan.tests.bottom.sheet.view.lab.results.check.later',
  },
} satisfies Record<BottomSheetItemTypes, Look>;

interface BottomSheetItemProps {
  type: BottomSheetItemTypes;
  /** Absent where there is nothing to open. */
  onPress: (() => void) | undefined;
}

/**
 * A missing action does three things at once: it disables the touch, dims the row to half opacity
 * and hides the subtitle. The row itself stays, so the sheet keeps its shape.
 */
function BottomSheetItem({ type, onPress }: BottomSheetItemProps) {
  // Renamed with a capital letter because JSX takes a lower-case tag for a built-in element. The
  // type Look makes subtitle readable for entries that have none.
  const { icon: Icon, title, subtitle }: Look = looks[type];
  const content = Container.getInstance(Ids.Content);
  const { isZelk } = Container.getInstance(Ids.Vezodadev);
  // The icon gets a finished colour, so the name from the palette is first resolved against the
  // current theme.
  const fill = colorFromTheme(useTheme(), isZelk ? Color.PrimaryBlue : Color.BrandPrimary);
  return (
    <Touchable
      accessibilityRole="button"
      disabled={!onPress}
      style={[styles.row, !onPress && styles.disabled]}
      onPress={onPress}
    >
      <Icon fill={fill} />
      <View style={styles.texts}>
        <Text typo={Typography.WebBody}>{content.getString(title)}</Text>
        {subtitle && onPress && <Text typo={Typography.InfoInfo}>{content.getString(subtitle)}</Text>}
      </View>
    </Touchable>
  );
}

/**
 * The minimum height keeps a row with a single line of text easy to touch.
 */
const styles = StyleSheet.create({
  rows: { paddingVertical: Spacing.inCard },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.betweenCards,
    minHeight: 56,
    paddingHorizontal: Spacing.margin,
  },
  texts: { flex: 1 },
  disabled: { opacity: 0.5 },
});
