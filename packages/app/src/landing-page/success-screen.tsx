import { ScrollView, StyleSheet, View } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import type { ParamsOf } from '#/navigation/src/route-params';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { Header } from '#/zelkui/src/header/header';
import { Icon } from '#/zelkui/src/icon/icon';
import { readSection } from './read-section';
import { SectionVerticalList } from './sections/section-vertical-list';

function Success({ data, onCancel }: ParamsOf<typeof Routes.SuccessScreen>) {
  const closeModal = useLeaveOwnRoute();
  const close = () => (onCancel ? onCancel(closeModal) : closeModal());
  useHardwareBack(() => {
    close();
    return true;
  });
  return (
    <Screen
      invert
      testID="success_screen"
      renderHeader={() => (
        <Header
          invert
          showShadow={false}
          rightIconName="closeX"
          accessibilityLabelRightBtn={Container.getInstance(Ids.Content).getString('common.close')}
          onRightIconPress={close}
        />
      )}
    >
      <ScrollView>
        <View style={styles.pictures}>
          <Icon name="successCheckmarkWithBackground" size={48} />
          <Icon name="successIllustration" />
        </View>
        <SectionVerticalList data={readSection(data)} />
      </ScrollView>
    </Screen>
  );
}

/** Confirms that a request is on its way, and lists what happens next. */
export const SuccessScreen = mapNavigationToProps(Routes.SuccessScreen, ['data', 'onCancel'])(Success);

const styles = StyleSheet.create({ pictures: { alignItems: 'center', gap: Spacing.betweenFields } });
