/** A value that may not have loaded yet, or that a record may lack. */
export type Maybe<Value> = Value | null | undefined;
