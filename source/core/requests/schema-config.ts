import { z } from 'zod';

// The library would build code at run time, which costs the phone's engine hundreds of milliseconds at the start. The
// page does without it too, so that both behave alike. Schemas look at this when they are made: it has to come first.
z.config({ jitless: true });
