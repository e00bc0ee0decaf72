import { Trans } from '@lingui/react';
import { Pressable, Text, View } from 'react-native';
import { FoldingPart } from '../../components/scrolling/folding-part';
import { pressableStyle } from '../../components/theme/style.constants';
import { useThemeContext } from '../../components/theme/theme.provider';
import { Timer } from '../../components/timer/timer';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { authByPhoneStyles } from './auth-by-phone.styles';

type ResendRowProps = {
  onResend: () => void;
  isDisabled?: boolean;
  /** When the customer can request another code, in milliseconds since 1970; 0 if there is no wait. */
  waitEnd: number;
  /** Called once the wait is over. */
  onWaitEnd: () => void;
  isWaitInBrackets?: boolean;
};

/**
 * Offers to send the code again, and shows how long the customer has to wait first. Each second redraws only the time.
 */
export function ResendRow({ onResend, isDisabled, waitEnd, onWaitEnd, isWaitInBrackets }: ResendRowProps) {
  const { i18n } = useLocalesContext();
  const isDark = useThemeContext((theme) => theme.isDark);
  const text = [authByPhoneStyles.resendSmsText, isDark && authByPhoneStyles.resendSmsTextDARK];

  return (
    <View style={authByPhoneStyles.resend}>
      <View style={authByPhoneStyles.sendRepeatContainer}>
        <Text style={text}>{i18n._('yV9bc0') /* Не отримали код? */}</Text>
        <Pressable
          role="button"
          disabled={isDisabled}
          onPress={onResend}
          style={(state) => [
            authByPhoneStyles.resendSmsLink,
            isDisabled && authByPhoneStyles.disabled,
            pressableStyle(state),
          ]}
        >
          <Text style={[text, authByPhoneStyles.resendSmsLinkText]}>{i18n._('fGSgF0') /* Відправити повторно */}</Text>
        </Pressable>
      </View>
      <FoldingPart>
        {waitEnd !== 0 && (
          <Text style={[authByPhoneStyles.timeText, isDark && authByPhoneStyles.timeTextDARK]}>
            {isWaitInBrackets && '('}
            {/* доступно через <0/> */}
            <Trans id="u/Ni94" components={{ 0: <Timer endDate={waitEnd} showMinutes onEnd={onWaitEnd} /> }} />
            {isWaitInBrackets && ')'}
          </Text>
        )}
      </FoldingPart>
    </View>
  );
}
