import { useState } from 'react';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { trimTextSpaces } from '#/utils/src/forms/trim-text-spaces';
import { hasOneName, validateName } from '#/utils/src/forms/validators';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { useDraft } from './use-draft';

type Names = { firstName: string; lastName: string };

export function useNames({ firstName, lastName }: Names) {
  const [mayLackFirst] = useState(hasOneName({ firstName, lastName }));
  const isValid = (field: string, name: string) =>
    (mayLackFirst && field === 'firstName' && !name.trim()) || validateName(trimTextSpaces(name));
  return useDraft<Names>({ firstName, lastName }, isValid);
}

interface NameFieldsProps {
  names: Pick<ReturnType<typeof useNames>, 'input'>;
  isChild?: boolean;
}

export function NameFields({ names, isChild = false }: NameFieldsProps) {
  const content = Container.getInstance(Ids.Content);
  const invalid = content.getString('common.warning.invalidname');
  const placeholder = content.getString('plexa.account_name.form_field.placeholder');
  return (
    <>
      <FormField
        label={content.getString('plexa.account_name.firstName')}
        placeholder={isChild ? content.getString('plexa.account_name.placeholder.child_first_name') : placeholder}
        autoFocus={isChild}
        autoCapitalize="words"
        testID="first_name_text_input"
        {...names.input('firstName', invalid)}
      />
      <FormField
        label={content.getString('plexa.account_name.lastName')}
        placeholder={isChild ? content.getString('plexa.account_name.placeholder.child_last_name') : placeholder}
        autoCapitalize="words"
        testID="last_name_text_input"
        {...names.input('lastName', invalid)}
      />
    </>
  );
}
