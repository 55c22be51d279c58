export type { ActorState, WorldChange } from './actor';
export { type ActorKind, type CastMember, demoCast } from './cast';
export type { Fix } from './recorder';
export { createWorld, type World, type WorldOptions, wasHunt } from './world';
