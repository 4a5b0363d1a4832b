import { MessageType, messageTypes, typeOf } from '#proto';

/** Finds, encodes and decodes messages by their full names, such as "game.UserInfo". */
export const ProtobufUtil = {
  /** The full name of a message or a message type; "" for any other value. */
  GetPbNameByPb: (value: unknown): string => (value instanceof MessageType ? value : typeOf(value))?.name ?? '',

  GetPbTypeByName: (name: string): MessageType | undefined => messageTypes().get(name),

  PbEncode(message: object): Uint8Array {
    const type = typeOf(message);
    if (!type) throw new Error('the value is not a message of the schema');
    return type.encode(message);
  },

  /** Logs the error and returns undefined if the bytes are not such a message. */
  PbDecode(name: string, bytes: Uint8Array): object | undefined {
    try {
      return ProtobufUtil.GetPbTypeByName(name)?.decode(bytes);
    } catch (error) {
      console.error(`pb decode error, name: ${name}, error: ${error}`);
      return undefined;
    }
  },

  /** A deep copy of a message, an array or bytes. Any other value is returned unchanged. */
  ClonePb<T>(value: T): T {
    if (Array.isArray(value)) return value.map(ProtobufUtil.ClonePb) as T;
    if (value instanceof Uint8Array) return Uint8Array.from(value) as T;
    const type = typeOf(value);
    return type ? (type.decode(type.encode(value as object)) as T) : value;
  },
};
