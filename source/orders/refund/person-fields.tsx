import type { Ref } from 'react';
import type { TextInputInstance, TextInputProps } from 'react-native';
import { TextField } from '../../components/forms/text-field';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { REGEX_CYRILLIC_LATIN_DASH, REGEX_EMAIL } from '../../core/user/user.constants';
import type { PersonField, RefundForm } from './refund-form.model';

type PersonFieldsProps = {
  form: RefundForm;
  onChange: (part: Partial<RefundForm>) => void;
  /** Returns the ref for a field's input, so that the form can focus it. */
  keepInput: (name: PersonField) => Ref<TextInputInstance>;
  focus: (name: PersonField) => void;
};

/** The fields for the person who returns the products. */
export function PersonFields({ form, onChange, keepInput, focus }: PersonFieldsProps) {
  const { i18n } = useLocalesContext();
  const bind = (name: PersonField, next?: PersonField): TextInputProps & { inputRef: Ref<TextInputInstance> } => ({
    inputRef: keepInput(name),
    value: form[name],
    onChangeText: (text) => onChange({ [name]: text }),
    returnKeyType: 'next',
    submitBehavior: next && 'submit',
    onSubmitEditing: () => next && focus(next),
  });
  const isName = { pattern: REGEX_CYRILLIC_LATIN_DASH, showValidation: true };

  return (
    <>
      <TextField
        {...bind('surname', 'name')}
        {...isName}
        label={i18n._('8Mmux1') /* Прізвище */}
        autoComplete="family-name"
      />
      <TextField
        {...bind('name', 'middlename')}
        {...isName}
        label={i18n._('MSYYL/') /* Ім'я */}
        autoComplete="given-name"
      />
      <TextField
        {...bind('middlename', 'email')}
        {...isName}
        label={i18n._('dUYkEM') /* По батькові */}
        autoComplete="additional-name"
      />
      <TextField
        {...bind('email')}
        label="Email"
        pattern={REGEX_EMAIL}
        showValidation
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
        isBorderHidden
      />
    </>
  );
}
