/** A phone's connection: 9 Mbit/s, and a round trip in milliseconds. */
export const PHONE_LINE = { bytesPerSecond: 9_000_000 / 8, latency: 100 };
