import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { TextField } from '../../components/forms/text-field';
import { useThemeContext } from '../../components/theme/theme.provider';
import { LENGTH_SMS_CODE } from '../../core/user/user.constants';
import { authByPhoneStyles } from './auth-by-phone.styles';

type CodeFieldProps = Omit<
  ComponentProps<typeof TextField>,
  'isBorderHidden' | 'keyboardType' | 'maxLength' | 'onChangeText'
> & {
  /** Called with the code without spaces and hyphens, so with "123456" for "123 456". */
  onChangeText: (code: string) => void;
};

/** The field for the one-time code. The phone offers to fill in the code from the message. */
export function CodeField({ onChangeText, ...field }: CodeFieldProps) {
  const isDark = useThemeContext((theme) => theme.isDark);
  return (
    <View style={[authByPhoneStyles.inputBackground, isDark && authByPhoneStyles.inputBackgroundDARK]}>
      <View style={authByPhoneStyles.phoneInputWrap}>
        <TextField
          autoComplete="one-time-code"
          {...field}
          keyboardType="number-pad"
          // The field's own `maxLength` would cut off a pasted code before its spaces are removed.
          onChangeText={(text) => onChangeText(text.replace(/[\s-]/g, '').slice(0, LENGTH_SMS_CODE))}
          isBorderHidden
        />
      </View>
    </View>
  );
}
