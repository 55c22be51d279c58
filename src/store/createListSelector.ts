import { createSelectorCreator, lruMemoize } from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';

/**
 * For lists picked out of longer ones: the result stays the same object while its entries do,
 * whatever else changed in the longer list.
 */
export const createListSelector = createSelectorCreator({
  memoize: lruMemoize,
  memoizeOptions: { resultEqualityCheck: shallowEqual },
});
