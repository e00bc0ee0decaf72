/*
 * Shows the timer with various lengths and options, and one more timer that reports its end. All
 * of them count towards a time derived from the same stored start, so a render doesn't move their
 * ends. The buttons choose a new wait for the last timer and set the start again.
 */
import { useState, type ComponentProps } from 'react';
import { Timer } from '../../components/timer/timer';
import { useBoolean } from '../../components/use-boolean';
import { NoteText } from '../note-text';
import { Sample } from '../sample';
import { SampleButton } from '../sample-button';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;

/**
 * Times are milliseconds from the start, while the hot limit is given in hours. The last two
 * examples begin on either side of that limit, at 24.5 hours and just under 24.
 */
const examples: { title: string; time: number; options?: Partial<ComponentProps<typeof Timer>> }[] = [
  { title: '5 hours 3 minutes 7 seconds', time: 5 * HOUR + 3 * MINUTE + 7 * SECOND },
  { title: '5 hours 7 seconds', time: 5 * HOUR + 7 * SECOND },
  { title: '30 hours', time: 30 * HOUR },
  { title: '3 minutes 7 seconds', time: 3 * MINUTE + 7 * SECOND },
  { title: '7 seconds', time: 7 * SECOND },
  { title: '7 seconds, with minutes', time: 7 * SECOND, options: { showMinutes: true } },
  { title: '24 hours 30 minutes, hot below 24', time: 24.5 * HOUR, options: { hotTime: 24 } },
  { title: '23 hours 59 minutes, hot below 24', time: 23 * HOUR + 59 * MINUTE, options: { hotTime: 24 } },
];

export default function TimerPage() {
  // Date.now is passed as the initialiser, so React calls it for the first render only.
  const [start, setStart] = useState(Date.now);
  const [wait, setWait] = useState(3 * MINUTE);
  const [hasEnded, ended] = useBoolean();
  // Clears the earlier end first, or the note would still say that it has come. The new start also
  // restarts the examples above, since they share it. A wait of minus one second puts the end in
  // the past at once.
  const waitFor = (time: number) => {
    ended.off();
    setStart(Date.now());
    setWait(time);
  };

  return (
    <>
      {examples.map(({ title, time, options }) => (
        <Sample key={title} title={title}>
          {/* Half a second more, so that the first number stays for a moment. */}
          <Timer endDate={start + time + SECOND / 2} {...options} />
        </Sample>
      ))}
      <Sample title="With an end that is told">
        <Timer endDate={start + wait} showMinutes onEnd={ended.on} />
        <NoteText>{hasEnded ? 'The end has come' : 'Waiting'}</NoteText>
      </Sample>
      <SampleButton name="Wait 3 minutes" onPress={() => waitFor(3 * MINUTE)} />
      <SampleButton name="Wait 3 seconds" onPress={() => waitFor(3 * SECOND)} />
      <SampleButton name="An end that has passed" onPress={() => waitFor(-SECOND)} />
    </>
  );
}
