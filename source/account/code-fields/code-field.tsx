import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { TextField } from '../../components/forms/text-field';
import { useThemeContext } from '../../components/theme/theme.provider';
import { LENGTH_SMS_CODE } from '../../core/user/user.constants';
import { authByPhoneStyles } from './auth-by-phone.styles';

type CodeFieldProps = Omit<ComponentProps<typeof TextField>, 'isBorderHidden' | 'keyboardType' | 'maxLength'>;

/** The one-time code. The phone offers to fill it in from the message. */
export function CodeField(field: CodeFieldProps) {
  const isDark = useThemeContext((theme) => theme.isDark);
  return (
    <View style={[authByPhoneStyles.inputBackground, isDark && authByPhoneStyles.inputBackgroundDARK]}>
      <View style={authByPhoneStyles.phoneInputWrap}>
        <TextField
          autoComplete="one-time-code"
          {...field}
          keyboardType="number-pad"
          maxLength={LENGTH_SMS_CODE}
          isBorderHidden
        />
      </View>
    </View>
  );
}
