import { z } from 'zod';

export const GUEST = 'guest';
export const USER = 'user';
export const CONTENT_MANAGER = 'contentManager';
export const RECRUITER = 'careerManager';
export const USERS_MANAGER = 'usersManager';
export const DEVELOPER = 'developer';
export const ADMIN = 'admin';

export const ADMINS_ROLES = [ADMIN, DEVELOPER] as const;
export const MANAGERS_ROLES = [RECRUITER, CONTENT_MANAGER, USERS_MANAGER] as const;
export const USER_MANAGE_ADMINS = [ADMIN, DEVELOPER, USERS_MANAGER] as const;
/** The roles of somebody who has signed in. */
export const USER_ROLES = [USER, ...MANAGERS_ROLES, ...ADMINS_ROLES] as const;

export const sessionRolesSchema = z.enum(USER_ROLES);

export const sessionSchema = z.object({
  id: z.number().nullable(),
  role: sessionRolesSchema.nullable(),
  token: z.string().nullable(),
});
export type Session = z.infer<typeof sessionSchema>;

/** The fields that every answer of the chain's server has besides `data`. */
export const responseSchema = z.object({ code: z.number(), status: z.string() });
export type Envelope<Data> = z.infer<typeof responseSchema> & { data: Data };

/** Reads stored or received ids. Converts strings such as "12" to numbers, and drops ids that can't be converted. */
export const transformToNumbersListSchema = z.array(z.union([z.string(), z.number()])).transform((items) =>
  items
    .filter((item) => String(item).trim() !== '')
    .map(Number)
    .filter(Number.isFinite),
);
