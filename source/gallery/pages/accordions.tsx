import { AccordionBlock } from '../../components/scrolling/accordion.block';
import { indent } from '../../components/theme/style.constants';
import { NoteText } from '../note-text';
import { Sample } from '../sample';

const states = { Open: { isInitialOpened: true }, Closed: {}, Fixed: { isInitialOpened: true, isDisabled: true } };

export default function AccordionsPage() {
  return Object.entries(states).map(([title, state]) => (
    <Sample key={title} title={title}>
      <AccordionBlock title="Heading" {...state}>
        <NoteText style={{ paddingVertical: indent.doubleMiddle }}>
          The body of the accordion, which a tap on the heading opens and closes.
        </NoteText>
      </AccordionBlock>
    </Sample>
  ));
}
