import { ScrollView } from 'react-native';
import { navigateToHealthChat } from '#/common-components/src/health-chat/navigate-to-health-chat';
import { openSymptomPicker } from '#/common-components/src/health-chat/open-symptom-picker';
import { PcOptionLine } from '#/common-components/src/home-buttons/pc-option-line';
import { Screen } from '#/common-components/src/screen/screen';
import { NavService } from '#/navigation/src/nav-service';
import { onThisPage } from '#/navigation/src/on-this-page';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { amountOf, getCurrencySymbol } from '#/utils/src/payments/prices';
import { Activity } from '#/zelkui/src/decorators/activity';
import { type ComponentWithActivityProps, useActivity } from '#/zelkui/src/decorators/use-activity';
import { Header } from '#/zelkui/src/header/header';
import { Icon } from '#/zelkui/src/icon/icon';
import { getOneTimePrice } from '../payments/get-one-time-price';
import { getChats3 } from '../store/chats/chats-selectors';
import { getState } from '../store/store-holder';
import { findOpenRenewal } from './open-renewal';

/** Where a member who needs a prescription says whether it is a new one. */
export function RxMenuScreen() {
  const content = Container.getInstance(Ids.Content);
  const close = useLeaveOwnRoute();
  const { shown, activity } = useActivity();
  return (
    <Screen
      invert
      renderHeader={() => (
        <Header
          invert
          centerTitle={content.getString('get.prescription.title')}
          rightIconName="closeX"
          onRightIconPress={close}
        />
      )}
    >
      <ScrollView>
        <PcOptionLine
          title={content.getString('tab.chat.option.title5')}
          subtitle={content.getString('tab.chat.option.subtitle5')}
          icon="addPills"
          RightIcon={Chevron}
          testID="tab.chat.option5"
          onPress={getNewPrescription}
        />
        <PcOptionLine
          title={content.getString('tab.chat.option.title4')}
          subtitle={content.getString('tab.chat.option.subtitle4')}
          icon="renewPills"
          RightIcon={Chevron}
          testID="tab.chat.option4"
          onPress={() => renewPrescription(activity)}
        />
      </ScrollView>
      {shown && <Activity />}
    </Screen>
  );
}

const Chevron = () => <Icon name="chevron" size={24} />;

function getNewPrescription(): void {
  const context = contextTypes.RX_MENU;
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.NEW_PRESCRIPTION, { context });
  openSymptomPicker(false);
}

/** Continues a renewal that no clinician has yet, or else offers a new one with its price. */
async function renewPrescription({ showActivity, hideActivity }: ComponentWithActivityProps): Promise<void> {
  const chat = findOpenRenewal(getChats3(getState()));
  if (chat) {
    const { _id: chatId, visitId, condition: subject, unreadCount } = chat;
    navigateToHealthChat({ chatId, visitId, subject, unreadCount });
    return;
  }
  const isHere = onThisPage();
  showActivity();
  const price = await getOneTimePrice();
  hideActivity();
  // Whoever has gone on meanwhile, or logged out, is not called back.
  if (!isHere()) return;
  const oneTimeOfferItemString =
    price &&
    Container.getInstance(Ids.Content).getString('renew.landing.page.footer_nonmember_dynamic_price', '', {
      symbolText: getCurrencySymbol(price.currency),
      pricePerIntervalText: amountOf(price.amount),
    });
  NavService.navigate(Routes.RenewPrescriptionLandingPage, { oneTimeOfferItemString });
}
