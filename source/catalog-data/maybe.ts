/** What a screen hands over before it has been loaded, or where a record lacks it. */
export type Maybe<Value> = Value | null | undefined;
