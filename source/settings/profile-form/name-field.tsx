import { memo, type RefObject } from 'react';
import type { TextInputInstance } from 'react-native';
import { TextField } from '../../components/forms/text-field';
import type { ProfileEdits } from './profile-form.model';

const NAME_LENGTH = 20;

type NameFieldProps = {
  field: 'name' | 'surname' | 'middleName';
  label: string;
  value: string;
  onEdit: (change: ProfileEdits) => void;
  inputRef?: RefObject<TextInputInstance | null>;
  /** The field that gets the focus next. If there is none, the keyboard closes. */
  nextRef?: RefObject<TextInputInstance | null>;
};

export const NameField = memo(function NameField({ field, label, value, onEdit, inputRef, nextRef }: NameFieldProps) {
  return (
    <TextField
      label={label}
      value={value}
      onChangeText={(text) => onEdit({ [field]: text })}
      maxLength={NAME_LENGTH}
      inputRef={inputRef}
      returnKeyType="next"
      submitBehavior={nextRef ? 'submit' : 'blurAndSubmit'}
      onSubmitEditing={() => nextRef?.current?.focus()}
    />
  );
});
