import { line, sign } from '../../components/icons/drawing';

export const paperPlane = sign(line('M3 11.5l18-7.5-3.5 16-6-4.5-3 3.5v-5.5l9-7.5-11 6.5z'));

export const callBubble = sign(
  line('M5 3h14a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2h-6l-5 4v-4h-3a2 2 0 0 1-2-2v-10a2 2 0 0 1 2-2'),
  line('M9 6.5l1.6 2.2-1 1.1a6 6 0 0 0 2.8 2.6l1.1-1 2.2 1.4'),
);
