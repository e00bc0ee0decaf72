import { useState, type ReactElement } from 'react';
import { Collapsible } from './collapsible';

/** Lets a part glide in and out as it comes and goes. Until it has gone, it shows what it held last. */
export function FoldingPart({ children }: { children: ReactElement | false }) {
  const [held, setHeld] = useState(children);
  if (children && children !== held) setHeld(children);
  return <Collapsible isOpen={Boolean(children)}>{children || held}</Collapsible>;
}
