/*
 * Pins down the fallback to the general text, for `tracks` as for a missing type.
 */
import { textOfType } from './tagTypes';

it('calls each type by its own name, also one without a sign, and others general', () => {
  expect(['den', 'warning', 'tracks', undefined].map(textOfType)).toEqual([
    'newTag.types.den',
    'newTag.types.warning',
    'newTag.types.general',
    'newTag.types.general',
  ]);
});
