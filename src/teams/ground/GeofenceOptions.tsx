/*
 * Shows the current hunting ground of a team in a field that unfolds a list of other grounds and
 * two further ways, drawing one or importing a file. The component holds only whether the list is
 * open. The choice itself belongs to the parent, which passes up to three candidates and is told
 * of a new one through the callbacks. Picking a row closes the list first and then calls the
 * parent.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { type ReactNode, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, TouchableOpacity, View } from 'react-native';
import type { GeofenceRecord } from '../../annotations/records';
import { fieldBox } from '../../components/form/FormField';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { GroundBand } from './GroundBand';
import type { GpxArea } from './gpx';

type Props = {
  /**
   * Dims the whole block and takes touches from it. The selector's own `disabled` would not be
   * enough, since a list that is already open stays rendered and its rows could still be pressed.
   */
  disabled: boolean;
  /** Draws a new ground on the map. */
  handleCreateGeofence: () => void;
  /** Takes a ground from a GPX file. */
  handleImportUpload: () => void;
  /** The grounds that the team can get a copy of. */
  geofences: GeofenceRecord[];
  /**
   * Comes before the other two candidates when more than one is set.
   */
  teamGeofence?: GeofenceRecord;
  /**
   * Ranks between the team's ground and the one just drawn. Only its name is used here.
   */
  importedGeofence?: GpxArea;
  /** The ground that was just drawn for a team that is still to be created. */
  justCreatedHG?: GeofenceRecord;
  /**
   * Gets the whole record of the row that was pressed. The field changes only when the parent
   * passes the new choice back.
   */
  setTeamGeofence: (ground: GeofenceRecord) => void;
};

type WayProps = { label: string; icon: ReactNode; onPress: () => void };

/**
 * A row for an action rather than a ground. The label is also what a screen reader says.
 */
const Way = ({ label, icon, onPress }: WayProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={label}
    style={styles.way}
    onPress={onPress}
  >
    {icon}
    <Text style={styles.wayLabel}>{label}</Text>
  </TouchableOpacity>
);

/** The ways to give a team its hunting ground: a copy of another one, a drawing or a file. */
export const GeofenceOptions = ({
  disabled,
  handleCreateGeofence,
  handleImportUpload,
  geofences,
  teamGeofence,
  importedGeofence,
  justCreatedHG,
  setTeamGeofence,
}: Props) => {
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  // The first candidate that is set wins. With an imported ground 'North' and a drawn 'Ground 22'
  // the field shows 'North'; without any it shows the prompt in a lighter colour.
  const chosen = teamGeofence ?? importedGeofence ?? justCreatedHG;
  const label = chosen?.name ?? t('teamManage.upload.selectHuntingGround');
  // The id of the ground that the field already shows, to be left out of the list. With only a
  // drawn ground 22, row 22 is missing. If an imported ground is shown instead, nothing is hidden,
  // so that 22 can be picked again.
  const hidden = teamGeofence?.id ?? (importedGeofence ? undefined : justCreatedHG?.id);

  const flip = () => {
    // The form may have a text field in focus, whose keyboard would cover the unfolding list.
    Keyboard.dismiss();
    setOpen(!isOpen);
  };
  // Wraps an action into a press handler. Nothing runs while rendering; on a press the list folds
  // up, so it isn't still open when the user comes back from drawing or from the file picker.
  const closeAnd = (act: () => void) => () => {
    setOpen(false);
    act();
  };
  return (
    <View style={[styles.options, disabled && styles.disabled]} aria-disabled={disabled}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        aria-expanded={isOpen}
        disabled={disabled}
        style={[fieldBox, styles.selector]}
        onPress={flip}
      >
        <Text numberOfLines={2} style={[styles.label, !chosen && { color: colors.textLight }]}>
          {label}
        </Text>
        {!disabled && (
          <MaterialCommunityIcons
            name={isOpen ? 'chevron-up' : 'chevron-down'}
            size={28}
            color={colors.grey}
          />
        )}
      </Pressable>
      {isOpen && (
        <>
          {geofences
            .filter(({ id }) => id !== hidden)
            .map(ground => (
              <GroundBand
                key={ground.id}
                name={ground.name}
                color={ground.attributes?.color}
                onPress={closeAnd(() => setTeamGeofence(ground))}
              />
            ))}
          <Way
            label={t('button.createHuntingGround')}
            icon={<images.FenceLight width={26} height={26} color={colors.yelow} />}
            onPress={closeAnd(handleCreateGeofence)}
          />
          <Way
            label={t('teamManage.upload.importHuntingGround')}
            icon={
              <MaterialCommunityIcons name="file-import-outline" size={26} color={colors.yelow} />
            }
            onPress={closeAnd(handleImportUpload)}
          />
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  options: { gap: 8 },
  disabled: { opacity: 0.5, pointerEvents: 'none' },
  selector: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingLeft: 18,
    paddingRight: 12,
  },
  label: { flex: 1, fontSize: 17, color: colors.black },
  way: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 52,
    paddingHorizontal: 18,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  wayLabel: { fontFamily: 'Roboto-Medium', fontSize: 17, color: colors.brown },
});
