import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { createLogger } from '#/utils/src/logging/create-logger';
import { type BottomSheetType, ZelkBottomSheetBase } from '#/zelkui/src/bottom-sheet/bottom-sheet';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';

const log = createLogger('common-components/src/selection-modals/bottom-modal');

export interface BottomModalProps<Value = unknown> {
  title?: string;
  subtitle?: string;
  items: { title: string; value: Value }[];
  /** The title of the option that is marked at first. */
  selected?: string;
  onSubmit(value: Value): unknown;
  /** Leaves the sheet in place of going back, also when nothing was chosen. */
  navigateOnSubmitOverride?: () => unknown;
}

/** A choice in a sheet. It is submitted at once, and the sheet closes when that has succeeded. */
function BottomModalView({ title, subtitle, items, selected, onSubmit, navigateOnSubmitOverride }: BottomModalProps) {
  const [marked, setMarked] = useState(selected);
  const sheet = useRef<BottomSheetType>(null);
  const isBusy = useRef(false);
  const isClosed = useRef(false);
  const leave = useLeaveOwnRoute();
  // Half of a low window holds little more than the title. There are always two heights: once it was dragged to the second,
  // the sheet looks for that one again when the phone is turned.
  const isLow = useWindowDimensions().height < 480;

  const close = async () => {
    if (isClosed.current) return;
    isClosed.current = true;
    try {
      await (navigateOnSubmitOverride ?? leave)();
    } catch (error) {
      log.error('The screen after the sheet could not be opened', error);
    }
  };

  const choose = async (item: BottomModalProps['items'][number]) => {
    if (isBusy.current || isClosed.current) return;
    isBusy.current = true;
    setMarked(item.title);
    try {
      await onSubmit(item.value);
      sheet.current?.close();
      await close();
    } catch (error) {
      log.error('The choice was not submitted', error);
    } finally {
      isBusy.current = false;
    }
  };

  return (
    <ZelkBottomSheetBase
      bottomSheetRef={sheet}
      title={title}
      snapPoints={[isLow ? '79%' : '50%', '80%']}
      backdropOpacity={0.4}
      handleClose={close}
    >
      <ScrollView contentContainerStyle={styles.options}>
        <Text typo={Typography.H5ListTitle} color={Color.Gray40}>
          {subtitle}
        </Text>
        {items.map((item, index) => (
          <Touchable
            // biome-ignore lint/suspicious/noArrayIndexKey: titles may repeat, and the list never changes
            key={index}
            accessibilityRole="radio"
            accessibilityState={{ checked: item.title === marked }}
            style={styles.option}
            onPress={() => choose(item)}
          >
            <Text typo={Typography.BodyMobile} color={Color.PrimaryBlue} style={styles.title}>
              {item.title}
            </Text>
            {item.title === marked && <Icon name="checkMint" />}
          </Touchable>
        ))}
      </ScrollView>
    </ZelkBottomSheetBase>
  );
}

export const BottomModal = mapNavigationToProps(Routes.BottomModal, [
  'title',
  'subtitle',
  'items',
  'selected',
  'onSubmit',
  'navigateOnSubmitOverride',
])(BottomModalView);

const styles = StyleSheet.create({
  options: { gap: Spacing.inGroup, padding: Spacing.inCard },
  option: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  title: { flex: 1 },
});
