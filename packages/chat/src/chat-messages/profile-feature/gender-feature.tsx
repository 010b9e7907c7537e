import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { runtimeKey } from '#/services/src/runtime-key';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { createLogger } from '#/utils/src/logging/create-logger';
import { NetworkMessageTypes } from '#/wire/src/chat';
import type { Gender } from '#/wire/src/users';
import type { InputAreaProps } from '../../chat-infra/messages/input-area-props';
import type { UIFooterTypes } from '../../constants';
import { ExpandableExtraInfo } from '../question/footers/expandable-extra-info';
import { FooterButtons } from '../question/footers/footer-buttons';
import { OptionColumn } from '../question/footers/option-button';

const log = createLogger('chat/src/chat-messages/profile-feature/gender-feature');

const GENDERS: Gender[] = ['male', 'female'];

export function GenderFeature(props: InputAreaProps<typeof UIFooterTypes.PROFILE_FEATURE>) {
  const { _id, source, data, sideEffect, contentContext, onAnswer } = props;
  const content = Container.getInstance(Ids.Content);
  const titleOf = (gender: Gender) => content.getString(gender === 'male' ? 'profile.Tmale' : 'profile.Tfemale');

  const submit = (gender: Gender) => {
    if (sideEffect === 'saveGender') Container.getInstance(Ids.UserManage).updateUser({ profile: { gender } });
    // Some texts depend on the gender.
    content.fetchStaticContent().catch((error) => log.warn('The texts were not fetched anew', error));
    onAnswer(_id, { type: NetworkMessageTypes.ANSWER, data: { value: gender, display: titleOf(gender) } });
  };

  const trackExpansion = () => {
    const isOwn = source === 'interview_onboarding.biological_sex';
    const target = isOwn ? ButtonPressTargets.EXTRAINFO_USERGENDER : ButtonPressTargets.EXTRAINFO_MEMBERGENDER;
    void Container.getInstance(Ids.Analytics).trackButtonPress(target);
  };

  const key = data.expanded ? runtimeKey(data.expanded) : 'onboarding.gender_feature.expanded_info';
  const expanded =
    data.resolved_expanded || content.getLongString(key, '', { dependent_member_name: data.name }, contentContext);
  return (
    <OptionColumn>
      <FooterButtons
        isSingleSelection
        options={GENDERS}
        getIdentity={(gender) => gender}
        getTitle={titleOf}
        onSubmit={submit}
      />
      <ExpandableExtraInfo
        data={{ collapsed: content.getString('onboarding.gender_feature.not_expanded_info'), expanded }}
        onExpand={trackExpansion}
      />
    </OptionColumn>
  );
}
