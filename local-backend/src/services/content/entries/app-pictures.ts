import { entry, linkTo } from '../content-entry';

const picturesByKey = {
  'UC.Welcome.Illustration': 'visit_scene',
  'assessment.card': 'assessment_card',
  'assessment.header': 'assessment_header',
  'carePlan.care_plan_message.care_plan_update.svg': 'check_up',
  'chat.primary_care_button.icon': 'care_small',
  'home.page.emptyList.icon': 'empty_search',
  'payments.subscription_manage.image': 'payment_scene',
  'ptt.disclaimer.background.left': 'leaves_left',
  'ptt.disclaimer.background.right': 'leaves_right',
  'scheduler.v2.slot.picker.on-demand.slot.image': 'care',
};

/** Pictures that screens ask for by a key of their own. */
export const appPictureEntries = Object.entries(picturesByKey).map(([key, picture]) =>
  entry('appPics', key, { value: linkTo('Asset', picture), backgroundColor: '#FFFFFF' }),
);
