import { z } from 'zod';

// The library would build code at run time, which the phone's engine refuses. The page does without it too, so that
// both behave alike. Schemas look at this when they are made: it has to come before all of them.
z.config({ jitless: true });
