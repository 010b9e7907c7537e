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
import { ChatEmptyListView } from '#/zelkui/src/chat-empty-list-view/chat-empty-list-view';
import { Color } from '#/zelkui/src/color';
import { Header } from '#/zelkui/src/header/header';
import { Icon } from '#/zelkui/src/icon/icon';
import { MeSection } from './me-section';

type Me2Props = NonNullable<ParamsOf<typeof Routes.MeSection>>;

function HealthProfile({ memberId = '', memberName, onBack }: Me2Props) {
  const leave = useLeaveOwnRoute();
  const [status, setStatus] = useState<'loading' | 'retrying' | 'failed' | 'loaded'>('loading');
  const isLoaded = status === 'loaded';
  const isInPartnerEdition = isPartner(Container.getInstance(Ids.Vezodadev).getPartnerType());
  const isOnColour = isLoaded && !isInPartnerEdition;
  const ground = isInPartnerEdition ? Color.BackgroundIrr : Color.BackgroundChat;
  const groundWhileLoading = isInPartnerEdition ? Color.BackgroundWarning : Color.GeneralSubtle;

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
      backgroundColor={isLoaded ? ground : groundWhileLoading}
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
      <ChatEmptyListView
        invert
        isEmptyChat={!isLoaded}
        failedToInitChat={status === 'failed'}
        onRetryLoadChatPress={() => setStatus('retrying')}
        onGoBack={goBack}
      />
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
