/** How far an item stands from the centre of an endless ring, going the shorter way round. */
export const distanceOnRing = (item: number, position: number, count: number) => {
  'worklet';
  const turned = (((item - position + count / 2) % count) + count) % count;
  return turned - count / 2;
};
