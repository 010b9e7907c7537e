import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { NavService } from '#/navigation/src/nav-service';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { Spacing } from '#/theme/src/spacing';
import { readFlag } from '#/utils/src/feature-flags/read-flag';
import type { LabOrder } from '#/wire/src/care-plan';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { InstructionsIcon } from '#/zelkui/src/vector-icons/instructions-icon';
import { LabOrderIcon } from '#/zelkui/src/vector-icons/lab-order-icon';
import type { VectorIconProps } from '#/zelkui/src/vector-icons/vector-icon';
import { openDocument } from '../open-document';
import { readLabInstructions, readTestInstructions } from './lab-instructions';

export function showLabDetails(lab: LabOrder): void {
  const title = Container.getInstance(Ids.Content).getString(
    'care.plan.tests.instructions.and.details.bottom.sheet.title',
    'Instructions & details',
  );
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.LAB_DETAILS, {
    ctaText: title,
    labOrderId: lab.id,
  });
  NavService.navigate(Routes.BottomSheet, {
    title,
    children: <LabDetails lab={lab} />,
    useChildrenHeight: true,
    // The sheet leaves by itself; with this it has a cross.
    handleClose: () => {},
    analyticsScreenName: ScreenViewTargets.LAB_DETAILS,
  });
}

function LabDetails({ lab }: { lab: LabOrder }) {
  const content = Container.getInstance(Ids.Content);
  const leave = useLeaveOwnRoute();
  const document = lab.fileUrl || lab.order?.fileUrl;

  const readInstructions = () => {
    leave();
    if (readFlag('enable-care-plan-grouped-labs', false)) readLabInstructions(lab);
    else readTestInstructions(lab);
  };
  const openOrder = (uri: string) => {
    const id = lab.order?.id;
    if (id) void Container.getInstance(Ids.Analytics).trackLabOrderDetailsTapped(id);
    leave();
    openDocument(uri, 'care.plan.tests.bottom.sheet.view.order.details.share', ScreenViewTargets.LAB_ORDER_DETAILS);
  };

  return (
    <View style={styles.rows}>
      <Row
        icon={InstructionsIcon}
        title={content.getString('care.plan.tests.bottom.sheet.view.instructions')}
        onPress={readInstructions}
      />
      <Row
        icon={LabOrderIcon}
        title={content.getString('care.plan.tests.bottom.sheet.view.lab.order')}
        onPress={document ? () => openOrder(document) : undefined}
      />
    </View>
  );
}

interface RowProps {
  icon: ComponentType<VectorIconProps>;
  title: string | undefined;
  /** Absent where there is nothing to open. */
  onPress: (() => void) | undefined;
}

function Row({ icon: Icon, title, onPress }: RowProps) {
  const { isZelk } = Container.getInstance(Ids.Vezodadev);
  const fill = colorFromTheme(useTheme(), isZelk ? Color.PrimaryBlue : Color.BrandPrimary);
  return (
    <Touchable
      accessibilityRole="button"
      disabled={!onPress}
      style={[styles.row, !onPress && styles.disabled]}
      onPress={onPress}
    >
      <Icon fill={fill} />
      <Text typo={Typography.WebBody}>{title}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  rows: { paddingVertical: Spacing.inCard },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.betweenCards,
    minHeight: 56,
    paddingHorizontal: Spacing.margin,
  },
  disabled: { opacity: 0.5 },
});
