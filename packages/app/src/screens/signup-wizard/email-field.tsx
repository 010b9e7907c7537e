import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { FormField, type FormFieldProps } from '#/zelkui/src/form-field/form-field';

export function EmailField(props: FormFieldProps) {
  const label = Container.getInstance(Ids.Content).getString('common.emailaddress');
  return (
    <FormField
      label={label}
      keyboardType="email-address"
      autoCapitalize="none"
      autoComplete="email"
      textContentType="emailAddress"
      autoFocus
      {...props}
    />
  );
}
