export { DogsTrails } from './DogsTrails';
export { HuntersTrails } from './HuntersTrails';
export { UserTrails } from './UserTrails';
