import { QUESTION_CODE_TO_PROFILE } from '#/utils/src/profile/profile-codes';
import { SymptomIcon } from '#/zelkui/src/symptom-icon/symptom-icon';
import type { InputAreaProps } from '../../chat-infra/messages/input-area-props';
import type { UIFooterTypes } from '../../constants';
import { buttonsSubtypeFor } from '../prompt/question-types';
import { FooterIconQuestion } from '../question/footers/footer-icon-question';
import { getIdentity } from './profile-converter';

/** One feature of the health profile, answered with one choice. */
export function Profile({
  _id,
  featureObject,
  options,
  contentful,
  onAnswer,
}: InputAreaProps<typeof UIFooterTypes.PROFILE>) {
  const { shortCode, name, iconURL } = featureObject;
  const featureName = QUESTION_CODE_TO_PROFILE[shortCode] ?? shortCode;
  return (
    <FooterIconQuestion
      icon={<SymptomIcon uri={iconURL} size={125} shadow />}
      title={name ?? ''}
      subtype={buttonsSubtypeFor(options)}
      options={options}
      getIdentity={getIdentity}
      getTitle={({ displayValue }) => displayValue ?? ''}
      onSubmit={(choice) =>
        onAnswer(_id, { type: 'profile', data: { [shortCode]: { [featureName]: choice } }, contentful })
      }
    />
  );
}
