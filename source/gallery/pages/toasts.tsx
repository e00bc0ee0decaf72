/*
 * Sets off the app's toasts one kind at a time and in awkward combinations, and shows the
 * countdown ring at rest and running. Two tables map button names to functions that queue toasts,
 * and one helper turns the entries of either into buttons. Taps on a notification come back
 * through its callback and are counted on the page.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { ProgressBlock } from '../../components/loading/progress.block';
import { color } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useToaster } from '../../core/toaster/toaster.provider';
import { Sample } from '../sample';
import { SampleButton } from '../sample-button';

export default function ToastsPage() {
  const { i18n } = useLocalesContext();
  const bug = useToaster((toaster) => toaster.bug);
  const info = useToaster((toaster) => toaster.info);
  const success = useToaster((toaster) => toaster.success);
  const warning = useToaster((toaster) => toaster.warning);
  const notification = useToaster((toaster) => toaster.notification);
  // Raised only by the callback given to the notification, with an updater function, so an older
  // toast still adds to the latest count.
  const [taps, setTaps] = useState(0);

  const short = i18n._('L8UiTC'); // Кошик порожній
  const long = i18n._('SbJlGh'); // Не вдалося завантажити список сезонів…
  // The keys double as button labels, and their order is the order in which the heap below is
  // queued.
  const kinds = {
    Error: () => bug(long),
    Success: () => success(short),
    Info: () => info(short),
    Warning: () => warning(long),
    Notification: () => notification({ title: '', body: long }, () => setTaps((count) => count + 1)),
  };
  // The heap calls every entry of the table above in one go, without waiting: error, success,
  // info, warning, notification. A kind added there joins the heap by itself, and the label would
  // then need a new number.
  const cases = {
    'Heap of five': () => Object.values(kinds).forEach((queue) => queue()),
    'Long texts': () => info(`${long} `.repeat(4), long),
    'Heading alone': () => success('', short),
  };
  const toButton = ([name, queue]: [string, () => void]) => <SampleButton key={name} name={name} onPress={queue} />;

  return (
    <>
      <Sample title="The countdown ring: resting, running for a minute" row>
        <ProgressBlock isProgress={false} duration={60_000} color={color.gray} />
        <ProgressBlock isProgress duration={60_000} color={color.orange} />
      </Sample>
      <Sample title="What a tap has set off">
        <Text style={{ color: color.gray }}>Notifications tapped: {taps}</Text>
      </Sample>
      <Sample title="Kinds" row>
        {Object.entries(kinds).map(toButton)}
      </Sample>
      <Sample title="Cases" row>
        {Object.entries(cases).map(toButton)}
      </Sample>
    </>
  );
}
