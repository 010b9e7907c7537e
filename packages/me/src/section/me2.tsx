import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import type { ParamsOf } from '#/navigation/src/route-params';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { isPartner } from '#/wire/src/editions';
import { Color } from '#/zelkui/src/color';
import { Activity } from '#/zelkui/src/decorators/activity';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { Header } from '#/zelkui/src/header/header';
import { Icon } from '#/zelkui/src/icon/icon';
import { MeSection } from './me-section';

type Me2Props = NonNullable<ParamsOf<typeof Routes.MeSection>>;

function HealthProfile({ memberId = '', memberName, onBack }: Me2Props) {
  const leave = useLeaveOwnRoute();
  const [status, setStatus] = useState<'loading' | 'retrying' | 'failed' | 'loaded'>('loading');
  const isLoaded = status === 'loaded';
  const isOnColour = isLoaded && !isPartner(Container.getInstance(Ids.Vezodadev).getPartnerType());
  const paleGround = isLoaded ? Color.BackgroundIrr : Color.BackgroundNotChat;

  const goBack = () => {
    leave();
    onBack?.();
  };
  useHardwareBack(() => {
    goBack();
    return true;
  });

  return (
    <Screen
      invert={!isOnColour}
      backgroundColor={isOnColour ? Color.BackgroundChat : paleGround}
      forceInsetBottom={false}
      renderHeader={() => (
        <Header
          showBack
          showShadow={false}
          invert={!isOnColour}
          backgroundColor="transparent"
          onLeftIconPress={goBack}
        />
      )}
    >
      {isOnColour && <Icon name="headerBackgroundRight" flipRTL style={styles.rings} />}
      {status === 'failed' && <FailedState onRetry={() => setStatus('retrying')} />}
      {(status === 'loading' || status === 'retrying') && <Activity />}
      <ScrollView
        testID="screen.me"
        bounces={false}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        style={!isLoaded && styles.hidden}
      >
        <MeSection
          memberId={memberId}
          memberName={memberName}
          shouldRetry={status === 'retrying'}
          updateDataStatus={(hasData) => setStatus(hasData ? 'loaded' : 'failed')}
        />
      </ScrollView>
    </Screen>
  );
}

/** The screen of a member's health profile. Opened again for somebody else, it starts afresh. */
export const Me2 = mapNavigationToProps(Routes.MeSection, ['memberId', 'memberName', 'onBack'])((props: Me2Props) => (
  <HealthProfile key={props.memberId} {...props} />
));

const styles = StyleSheet.create({
  rings: { position: 'absolute', top: -58, end: 0, pointerEvents: 'none' },
  hidden: { display: 'none' },
});
