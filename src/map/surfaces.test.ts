/*
 * Checks that opening one thing on the map closes the others, and that a sheet for a new tag is
 * treated with more care. It follows two flags in a real store alongside mocked handles, because a
 * surface may be closed through its handle, through the store or through both.
 */
import { setNewTagSheetVisible } from '../annotations/setters';
import { newStore } from '../app/testKit';
import { setTeamPanelVisible } from '../teams/setters';
import { placeTag } from './centreMenu/actions';
import { BottomPanelNewTagManager, FilterManager } from './managers';
import { closeOnMapExcept, forgetSurfaces } from './surfaces';

it('closes all but what is kept; a tag in the making is asked, not thrown away', () => {
  const store = newStore();
  const shown = () => {
    const { tagReducer, teamReducer } = store.getState();
    return { newTag: tagReducer.newTagSheetVisible, team: teamReducer.teamPanelVisible };
  };
  // No component is mounted, so the handles are replaced by mocks that record the calls.
  FilterManager.closeFilter = jest.fn();
  BottomPanelNewTagManager.ref = { open: jest.fn(), close: jest.fn() };
  store.dispatch(setNewTagSheetVisible(true));
  store.dispatch(setTeamPanelVisible(true));

  store.dispatch(closeOnMapExcept('team', 'newTag'));
  expect(shown()).toEqual({ newTag: true, team: true });
  expect(FilterManager.closeFilter).toHaveBeenCalledTimes(1);
  expect(BottomPanelNewTagManager.ref.close).not.toHaveBeenCalled();

  store.dispatch(closeOnMapExcept('hunter'));
  // The new tag's sheet was told to close but its flag stays true, because such a sheet updates
  // the store itself once it is done. The team's flag is switched off directly.
  expect(shown()).toEqual({ newTag: true, team: false });
  expect(BottomPanelNewTagManager.ref.close).toHaveBeenCalledTimes(1);

  // Here the flags are cleared without asking any sheet, so the new tag goes too.
  store.dispatch(forgetSurfaces());
  expect(shown()).toEqual({ newTag: false, team: false });

  store.dispatch(setTeamPanelVisible(true));
  store.dispatch(placeTag());
  expect(shown()).toEqual({ newTag: true, team: false });
});
