import { z } from 'zod';
import { rows } from '../../core/requests/schema-reader';

/** A settlement with the ids that the carriers give it. */
export const deliveryAddressesCitySchema = z.object({
  name: z.string(),
  indexCOATSU: z.string().nullable(),
  /** Nova Poshta's id for the settlement. */
  id: z.string().nullable(),
  idMeest: z.string().nullable(),
  idUkrPoshta: z.string().nullable().optional(),
});
export type DirectoryCity = z.infer<typeof deliveryAddressesCitySchema>;
export const deliveryAddressesCitiesSchema = rows(deliveryAddressesCitySchema);

export const fullDeliveryAddressCitySchema = z.object({
  ...deliveryAddressesCitySchema.shape,
  availability: z.object({
    meestDepartments: z.boolean(),
    meestPostmats: z.boolean(),
    novaPoshtaDepartments: z.boolean(),
    novaPoshtaPostmats: z.boolean(),
    ukrPoshtaDepartments: z.boolean(),
  }),
});
export type FullDirectoryCity = z.infer<typeof fullDeliveryAddressCitySchema>;

/** A branch or parcel locker. */
export const deliveryCityDepartmentSchema = z.object({
  cityId: z.string(),
  departmentId: z.string(),
  name: z.string(),
  type: z.enum(['department', 'postmat']),
});
export type DeliveryPoint = z.infer<typeof deliveryCityDepartmentSchema>;
export const deliveryCityDepartmentsSchema = rows(deliveryCityDepartmentSchema);

export const deliveryCityStreetSchema = z.object({ addressRef: z.string(), name: z.string(), cityRef: z.string() });
export type DeliveryStreet = z.infer<typeof deliveryCityStreetSchema>;
export const deliveryCityStreetsSchema = rows(deliveryCityStreetSchema);
