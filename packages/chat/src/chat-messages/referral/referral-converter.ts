import type { ReferralData, ReferralMessage } from '#/wire/src/messages/referral';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes } from '../../constants';

declare module '../../chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UICanvasTypes.REFERRAL_WIDGET]: Omit<ReferralData, 'icon' | 'analytics_target'> & {
      icon: ReferralIcon;
      analyticsTarget: string;
      caseId: string | undefined;
      memberId: string | undefined;
    };
  }
}

export interface ReferralIcon {
  url: string | undefined;
  width: number;
  height: number;
}

export function referralConverter(message: ReferralMessage): ScreenMessage[] {
  if (!message.data?.button) throw new Error('A referral needs a button');
  const { title, titleKey, description, descriptionKey, icon, button, analytics_target, messageType } = message.data;
  return [
    convertBase(message, {
      type: UICanvasTypes.REFERRAL_WIDGET,
      ...{ title, titleKey, description, descriptionKey, button, messageType },
      icon: { url: icon, height: 40, width: 40 },
      analyticsTarget: analytics_target ?? '',
      caseId: message.case_id,
      memberId: message.member_id,
    }),
  ];
}
