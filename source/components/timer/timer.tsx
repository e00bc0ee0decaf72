import { StyleSheet, Text } from 'react-native';
import { color } from '../theme/style.constants';
import { useTone } from '../theme/theme.provider';
import { getCountdownText, isHot } from './countdown.model';
import { useSecondsLeft } from './use-seconds-left';

type TimerProps = {
  /** A date, or milliseconds since 1970. */
  endDate: Date | number;
  /** Called once for each end, also for one that has passed already. */
  onEnd?: () => void;
  /** Hours: with fewer left the time shows in the alert colour. */
  hotTime?: number;
  /** Minutes and hours that are 0 show too. */
  showMinutes?: boolean;
  showHours?: boolean;
};

/** The time left until a moment, second by second. Inside a text it takes on that text's size. */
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
