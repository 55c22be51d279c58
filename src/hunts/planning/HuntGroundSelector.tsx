/*
 * Shows the chosen ground as a band and, when unfolded, the other grounds as bands below it.
 * Picking one closes the fold and reports it through `onSelect`; the choice itself stays with the
 * parent and comes back as `value`.
 */
import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useTranslation } from '../../resources/i18n';
import { useAppSelector } from '../../store/hooks';
import { GroundBand } from '../../teams/ground/GroundBand';
import { userTeams$ } from '../../teams/selectors';
import type { HuntGroundOption } from './grounds';

type Props = {
  data: HuntGroundOption[];
  value?: HuntGroundOption;
  onSelect: (ground: HuntGroundOption) => void;
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Folds the other grounds out. Where two are named alike the names of their teams tell them apart. */
export const HuntGroundSelector = ({ data, value, onSelect, disabled, containerStyle }: Props) => {
  const { t } = useTranslation();
  const teams = useAppSelector(userTeams$);
  const [isOpen, setOpen] = useState(false);
  // Compared by id, as `value` may be an older copy of the option. If its ground is no longer in
  // `data`, nothing is selected, the prompt shows and all grounds count as others.
  const selected = data.find(({ id }) => id === value?.id);
  const others = data.filter(option => option !== selected);
  // Has to stand below the hooks, which React needs to run in the same order on every render.
  if (data.length === 0) return null;

  // With a single ground that is already chosen there is no arrow and nothing to press. Locking
  // also hides an open list.
  const canChoose = !disabled && others.length > 0;
  // Two grounds named "Orsa" both get their team's name as a note; a name that occurs once gets
  // none.
  const teamOf = ({ name, team_id }: HuntGroundOption) =>
    data.filter(option => option.name === name).length > 1
      ? teams.find(({ id }) => id === team_id)?.name
      : undefined;
  return (
    <View style={[{ gap: 8 }, containerStyle]}>
      <GroundBand
        name={selected?.name ?? t('teamManage.selectHuntingGround')}
        color={selected?.attributes?.color}
        arrow={canChoose ? (isOpen ? 'up' : 'down') : undefined}
        onPress={canChoose ? () => setOpen(!isOpen) : undefined}
      />
      {canChoose &&
        isOpen &&
        others.map(option => (
          <GroundBand
            key={option.id}
            name={option.name}
            color={option.attributes?.color}
            note={teamOf(option)}
            onPress={() => {
              setOpen(false);
              onSelect(option);
            }}
          />
        ))}
    </View>
  );
};
