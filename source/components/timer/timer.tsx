import { StyleSheet, Text } from 'react-native';
import { color } from '../theme/style.constants';
import { useTone } from '../theme/theme.provider';
import { getCountdownText, isHot } from './countdown.model';
import { useSecondsLeft } from './use-seconds-left';

type TimerProps = {
  /** A date, or milliseconds since 1970. */
  endDate: Date | number;
  /** Called once for each `endDate`, even if it has already passed. */
  onEnd?: () => void;
  /** In hours. If fewer are left, the time is shown in the alert colour. */
  hotTime?: number;
  /** `showMinutes` shows minutes even if they are 0 ("00:07"), and `showHours` also shows hours ("00:00:07"). */
  showMinutes?: boolean;
  showHours?: boolean;
};

/** Counts down to `endDate`, second by second. Inside another `Text`, it has the same font size as that text. */
export const Timer = ({ endDate, ...props }: TimerProps) => <Countdown key={+endDate} end={+endDate} {...props} />;

function Countdown({ end, onEnd, hotTime, ...format }: Omit<TimerProps, 'endDate'> & { end: number }) {
  const secondsLeft = useSecondsLeft(end, onEnd);
  const { ink } = useTone();
  const text = getCountdownText(secondsLeft, format);
  if (!text) return null;
  return (
    <Text role="timer" style={[{ color: ink }, isHot(secondsLeft, hotTime) && styles.hot]}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({ hot: { color: color.alert } });
