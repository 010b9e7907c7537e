/** What the main backend may choose for the member, by content type. */
export const contentKeys = {
  appPics: ['carePlan.care_plan_message.care_plan_update.svg'],
  appStrings: [
    'common.thousands.k',
    'common.millions.m',
    'common.billions.b',
    'chat.plm.title',
    'plexa.deny.popup.title',
    'plexa.deny.popup.body',
    'carePlanWidget.updated.title',
    'carePlanWidget.created.title',
    'carePlanWidget.button.text',
  ],
  pedsAppStrings: [
    'IRRScreen.irrItem.plmDescription',
    'IRRScreen.resultitem.sensitive_condition.subtitle',
    'chat.doyouhave',
    'chat.plm.body',
    'chat.plm.explain',
    'chat.plm.title',
    'common.gender.men.lowercase',
    'common.gender.women.lowercase',
    'irr.card.assessment_result.doctors_recommend',
    'locationcontrol.entire',
    'locationcontrol.zoomout',
  ],
};
