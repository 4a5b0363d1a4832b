import protobuf from 'protobufjs/light.js';

// Decode 64-bit fields as plain numbers: no count or time in this game exceeds the safe integer range.
protobuf.util.Long = null as never;
protobuf.configure();

/** Name of a message with its package. */
export type MessageName = `${'game' | 'srvMgr' | 'centerApiPb'}.${string}`;

declare const NAME: unique symbol;

/** Exists for the compiler only: it keeps a message from being accepted as another one with similar fields. */
export interface Named<Name extends string> {
  readonly [NAME]?: Name;
}

/** The argument of `create`: any subset of a message's fields, with nested messages as plain objects. */
export type Init<T> = T extends readonly (infer E)[]
  ? readonly Init<E>[]
  : T extends object
    ? { readonly [K in keyof T]?: Init<T[K]> }
    : T;

/** One message type. An absent scalar field is `undefined`, not 0 or ''; lists and maps are always present. */
export class MessageType<T extends object = object> {
  constructor(
    /** Includes the package, as in `game.Stamina`. */
    readonly name: MessageName,
    private readonly type: protobuf.Type,
  ) {}

  create(values: Init<T> = {} as Init<T>): T {
    return build(this.type, values) as T;
  }

  encode(message: T): Uint8Array {
    return this.type.encode(message).finish();
  }

  /** Throws when the bytes are not a message of this type. */
  decode(bytes: Uint8Array): T {
    prepare(this.type);
    return this.type.decode(bytes) as T;
  }
}

const root = new protobuf.Root();
const types = new Map<string, MessageType>();
const prepared = new Set<protobuf.Type>();

/**
 * Defines a message type for the generated modules. Example of `fields`: `lvl int32 1, items Bag[] 2, map int32:Bag 3`.
 */
export function message<T extends object>(name: MessageName, fields: string): MessageType<T> {
  const [space = '', own = ''] = name.split('.');
  const type = new protobuf.Type(own);
  for (const text of fields ? fields.split(', ') : []) {
    const [field = '', kind = '', id] = text.split(' ');
    const [key, value] = kind.split(':');
    if (value) type.add(new protobuf.MapField(field, Number(id), key as string, value));
    else if (!kind.endsWith('[]')) type.add(new protobuf.Field(field, Number(id), kind));
    else type.add(new protobuf.Field(field, Number(id), kind.slice(0, -2), 'repeated', undefined, { packed: true }));
  }
  root.define(space).add(type);
  const made = new MessageType<T>(name, type);
  types.set(name, made as unknown as MessageType);
  return made;
}

/** Every message of the schema, by its full name. */
export function messageTypes(): ReadonlyMap<string, MessageType> {
  return types;
}

/** Returns the type of a message, or undefined for any other value. */
export function typeOf(value: unknown): MessageType | undefined {
  const type = value instanceof protobuf.Message ? value.$type : undefined;
  return type && types.get(type.fullName.slice(1));
}

/** The fields that are present, in wire order. */
export function presentFields(value: object): [name: string, value: unknown][] {
  const fields = value instanceof protobuf.Message ? [...value.$type.fieldsArray] : [];
  return fields
    .sort((a, b) => a.id - b.id)
    .map(({ name }): [string, unknown] => [name, Reflect.get(value, name)])
    .filter(([, content]) => isPresent(content));
}

/** On the wire, an empty list or map cannot be distinguished from an absent one. */
function isPresent(content: unknown): boolean {
  if (typeof content !== 'object' || content instanceof protobuf.Message) return content !== undefined;
  return content !== null && Object.keys(content).length > 0;
}

/** Removes the default values that protobufjs puts on the prototype, so that absent fields read as `undefined`. */
function prepare(type: protobuf.Type): void {
  if (prepared.has(type)) return;
  prepared.add(type);
  const shape = type.ctor.prototype as Record<string, unknown>;
  shape.toJSON = undefined;
  for (const field of type.fieldsArray) {
    delete shape[field.name];
    if (field.resolve().resolvedType instanceof protobuf.Type) prepare(field.resolvedType as protobuf.Type);
  }
}

function build(type: protobuf.Type, values: object): object {
  prepare(type);
  const made = type.create();
  for (const [name, value] of Object.entries(values)) {
    const field = type.fields[name];
    if (field && value !== undefined && value !== null) Reflect.set(made, name, content(field, value));
  }
  return made;
}

function content(field: protobuf.Field, value: unknown): unknown {
  const type = field.resolve().resolvedType;
  if (!(type instanceof protobuf.Type)) return value;
  if (field.map)
    return Object.fromEntries(Object.entries(value as object).map(([key, each]) => [key, build(type, each)]));
  if (field.repeated) return (value as object[]).map((each) => build(type, each));
  return build(type, value as object);
}
