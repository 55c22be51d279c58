import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AccountPhotoSlider, accountIcons, dogIcons, vehicleIcons } from '../../components/avatars';
import { PictureChoice } from '../../components/photos/PictureChoice';
import { Text } from '../../components/Text';
import { DevicePhotoSlider } from '../../devices/components/DevicePhotoSlider';
import { colors } from '../../resources/colors';
import { Picture } from '../../resources/images/Picture';
import { Sample, Section } from './Section';

const catalogues = { Dogs: dogIcons, Vehicles: vehicleIcons, People: accountIcons };

export const Avatars = () => {
  const [chosen, setChosen] = useState('–');
  return (
    <Section title="Avatars">
      <Sample name="DevicePhotoSlider">
        <DevicePhotoSlider model="" onPress={setChosen} />
      </Sample>
      <Sample name="AccountPhotoSlider" style={{ marginTop: 25 }}>
        <AccountPhotoSlider onPress={setChosen} />
      </Sample>
      <Sample name="PictureChoice" style={{ marginTop: 25, alignItems: 'center' }}>
        <PictureChoice
          source={accountIcons[0].image}
          photo={undefined}
          isChosen={false}
          isLocked={false}
          renderSlider={onChoose => <AccountPhotoSlider onPress={onChoose} />}
          onChoose={setChosen}
          onRemove={() => setChosen('–')}
        />
      </Sample>
      <Text style={{ marginTop: 25 }}>{`Chosen: ${chosen}`}</Text>
      {Object.entries(catalogues).map(([name, icons]) => (
        <Sample key={name} name={name}>
          <View style={styles.grid}>
            {icons.map(icon => (
              <Picture key={icon.name} source={icon.image} style={styles.icon} />
            ))}
          </View>
        </Sample>
      ))}
    </Section>
  );
};

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  icon: { width: 51, height: 51, borderRadius: 10, backgroundColor: colors.lightGrey3 },
});
