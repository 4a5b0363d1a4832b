/**
 * The messages of the three services. `game.Stamina` is both a message's type and the object that creates, encodes and
 * decodes it:
 *
 *     const request = game.EnterStage.create({ targetStage: 1, targetLvl: 1 });
 *     const reply = game.BaseRes.decode(bytes);
 */
export * as centerApiPb from './centerApiPb.ts';
export * as game from './game.ts';
export { type Init, type MessageName, MessageType, messageTypes, presentFields, typeOf } from './message.ts';
export * from './routes.ts';
export * as srvMgr from './srvMgr.ts';
