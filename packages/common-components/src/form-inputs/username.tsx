import { useRef, useState } from 'react';
import { api } from '#/drelmpy-http-api-client/src/api';
import { Container } from '#/services/src/container';
import type { UserProvider } from '#/services/src/contracts/user-provider';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { trimTextSpaces } from '#/utils/src/forms/trim-text-spaces';
import { validateName } from '#/utils/src/forms/validators';
import { createLogger } from '#/utils/src/logging/create-logger';
import { memberProvider } from '#/utils/src/members/member-provider';
import type { ColorName } from '#/zelkui/src/color';
import { DecoratedTextInput } from '#/zelkui/src/decorated-text-input/decorated-text-input';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { TableRow } from '#/zelkui/src/table-row/table-row';

const log = createLogger('common-components/src/form-inputs/username');

/** Pickers and headers show the new name at once. */
const refreshFamily = () => memberProvider.addMembersToStore();

interface UsernameProps {
  userProvider?: UserProvider;
  memberName?: string;
  /** Without one, the account holder's name is edited. */
  memberId?: string;
  isMainMember?: boolean;
  placeholder?: string;
  titleColorOverride?: ColorName;
  disabled?: boolean;
}

/** The row with a member's name, which turns into a field to change it. */
export function Username({
  userProvider = Container.getInstance(Ids.UserProvider),
  memberName,
  memberId,
  isMainMember,
  placeholder,
  titleColorOverride,
  disabled,
}: UsernameProps) {
  const content = Container.getInstance(Ids.Content);
  const [value, setValue] = useState(memberName ?? userProvider.userName ?? '');
  const [isEditable, setEditable] = useState(false);
  const [problem, setProblem] = useState<string>();
  const stored = useRef(value);

  const store = (name: string) => {
    const before = stored.current;
    stored.current = name;
    const showFailure = () => {
      stored.current = before;
      setProblem(content.getString('common.error.server.title'));
      setEditable(true);
    };
    if (!memberId || isMainMember) {
      void userProvider.saveUserName(name).then((isSaved) => (isSaved ? refreshFamily() : showFailure()));
      return;
    }
    api.updateMember({ name }, memberId).then(refreshFamily, (error) => {
      log.error('The name of the member was not changed', error);
      setValue(before);
      showFailure();
    });
  };

  const submit = () => {
    const name = trimTextSpaces(value);
    if (!name || !validateName(name)) {
      setProblem(content.getString('common.warning.invalidname'));
      return;
    }
    setValue(name);
    setProblem(undefined);
    setEditable(false);
    store(name);
  };

  const edit = () => {
    void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.NAME);
    setEditable(true);
  };

  if (disabled || !isEditable) {
    return (
      <TableRow
        title={content.getString('profile.name')}
        titleColorOverride={titleColorOverride}
        buttonTitle={value || content.getString('common.edit')}
        disabledButton={disabled}
        onButtonPress={edit}
      />
    );
  }
  return (
    <FormField
      label={content.getString('profile.name')}
      status={problem && 'error'}
      statusText={problem}
      TextComponent={DecoratedTextInput}
      autoFocus
      returnKeyType="done"
      placeholder={placeholder || undefined}
      value={value}
      onChangeText={setValue}
      onSubmitEditing={submit}
      onBlur={() => {
        if (value !== stored.current) submit();
      }}
    />
  );
}
