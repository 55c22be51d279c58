/*
 * Runs actions through a reducer table and checks the resulting state, then lets the type checker
 * judge rows whose payload doesn't fit the member.
 */
import { createAction } from '@reduxjs/toolkit';
import { makeReducer, merge, on, put, refresh } from './makeReducer';

const setName = createAction<string>('NAME');
const setAges = createAction<number[]>('AGES');
const setColour = createAction('COLOUR', (id: number, colour: string) => ({
  payload: { [id]: colour },
}));

type Dogs = { name: string; ages: number[]; colours: Record<string, string> };
const start: Dogs = { name: '', ages: [], colours: { 7: 'red' } };

it('puts payloads into members of their type', () => {
  const reducer = makeReducer(start, [
    on(setName, put('name')),
    on(setAges, refresh('ages')),
    on(setColour, merge('colours')),
  ]);
  // `toString` has no row, but every plain object literal inherits that name: a table held in one
  // would find a function there, and the Map finds nothing.
  const actions = [setName('Bella'), setAges([4]), setColour(8, 'blue'), { type: 'toString' }];
  const state = actions.reduce(reducer, start);
  expect(state).toEqual({ name: 'Bella', ages: [4], colours: { 7: 'red', 8: 'blue' } });
  // The list is a new one with the same 4. `refresh` keeps the old list, so `put` gives back the
  // very same state.
  expect(reducer(state, setAges([4]))).toBe(state);
});

it('does not compile with a payload that its member can not hold', () => {
  makeReducer(start, [
    // @ts-expect-error a list of numbers is no name
    on(setAges, put('name')),
    // @ts-expect-error a text is no list
    on(setName, refresh('ages')),
    // @ts-expect-error a text is no age
    on(setName, (state, age) => ({ ...state, ages: [age] })),
  ]);
});
