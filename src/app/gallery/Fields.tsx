import { useState } from 'react';
import { ArcSlider } from '../../components/ArcSlider';
import { ColorPicker } from '../../components/ColorPicker';
import { Countable } from '../../components/Countable';
import { type CountryChoice, CountryPicker } from '../../components/CountryPicker';
import { DateTimePicker } from '../../components/dates/DateTimePicker';
import { Input } from '../../components/Input';
import { InputLight } from '../../components/InputLight';
import { SearchInput } from '../../components/SearchInput';
import { SelectLight } from '../../components/SelectLight';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { Sample, Section } from './Section';

const breeds = ['Beagle', 'Finnish hound', 'Jämthund', 'Wachtelhund'].map(label => ({
  label,
  value: label.toLowerCase(),
}));

const Search = () => {
  const [heard, setHeard] = useState<string[]>([]);
  return (
    <Sample name="SearchInput">
      <SearchInput
        placeholder="Search hunter..."
        value="Karin"
        onChangeText={text => setHeard([...heard, text])}
      />
      <Text testID="heard">{`Heard: ${heard.map(text => `“${text}”`).join(' ')}`}</Text>
    </Sample>
  );
};

const Dates = () => {
  const [date, setDate] = useState(() => new Date(2027, 4, 17, 14, 30));
  return (
    <Sample name="DateTimePicker: calendar, wheels for a day and a time">
      {(['calendar', 'date', 'time'] as const).map(mode => (
        <DateTimePicker key={mode} label={`By ${mode}`} {...{ mode, date, setDate }} />
      ))}
    </Sample>
  );
};

const Slider = () => {
  const [value, onChange] = useState(30);
  return (
    <Sample name="ArcSlider">
      <ArcSlider label="Km/h" max={200} {...{ value, onChange }} />
    </Sample>
  );
};

const swatches = [colors.yelow, colors.blue, colors.golden].map(color => ({ color }));

export const Fields = () => {
  const [name, setName] = useState('Bella');
  const [breed, setBreed] = useState<string>();
  const [weight, setWeight] = useState(15);
  const [country, setCountry] = useState<CountryChoice>({ name: 'Sweden', code: 'SE' });
  return (
    <Section title="Fields">
      <Sample name="InputLight: empty, filled, coloured, locked">
        <InputLight title="Owner" />
        <InputLight title="Dog's name" value={name} onChangeText={setName} />
        <InputLight title="Collar" value="Semli 3" color={colors.yelow} />
        <InputLight title="Serial number" value="355 019 440" editable={false} />
      </Sample>
      <Sample name="Input">
        <Input placeholder="Name" style={{ padding: 15 }} />
      </Sample>
      <Search />
      <Sample name="SelectLight">
        <SelectLight label="Breed" options={breeds} value={breed} onValueChange={setBreed} />
        <SelectLight label="Breed" options={breeds} value="beagle" color={colors.yelow} />
      </Sample>
      <Dates />
      <Slider />
      <Sample name="ColorPicker">
        <ColorPicker colors={swatches} color={colors.blue} onChange={() => undefined} />
      </Sample>
      <Sample name="Countable">
        <Countable initialValue={weight} valueSteps={[5, 10, 15, 20]} onValueChange={setWeight} />
        <Countable title="Height" valueSuffix="cm" initialValue={25} valueSteps={[0, 2, 4]} />
      </Sample>
      <Sample name="CountryPicker: empty, chosen, locked">
        <CountryPicker placeholder="Country" editable onSelect={setCountry} />
        <CountryPicker
          placeholder="Country"
          label={country.name}
          countryCode={country.code}
          editable
          onSelect={setCountry}
        />
        <CountryPicker label="Norway" countryCode="NO" onSelect={setCountry} />
      </Sample>
    </Section>
  );
};
