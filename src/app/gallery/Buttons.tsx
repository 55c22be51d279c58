import { useState } from 'react';
import { Pressable } from 'react-native';
import { Button, buttonStyleObject } from '../../components/Button';
import { Checkbox } from '../../components/Checkbox';
import { CloseButton } from '../../components/CloseButton';
import { IconButton } from '../../components/IconButton';
import { QrCodeButton } from '../../components/QrCodeButton';
import { RoundButton } from '../../components/RoundButton';
import { SwipeRow } from '../../components/SwipeRow';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { pictures } from '../../resources/images/pictures';
import { Row, Sample, Section } from './Section';

const half = { width: 167 };
const front = { backgroundColor: colors.white, borderRadius: 10, padding: 20 };
const nothing = () => undefined;

export const Buttons = () => {
  const { t } = useTranslation();
  const [opened, setOpened] = useState(0);
  const [removed, setRemoved] = useState(0);
  return (
    <Section title="Buttons">
      <Row>
        <Sample name="Button" style={half}>
          <Button>{t('button.startHunt')}</Button>
        </Sample>
        <Sample name="Bordered" style={half}>
          <Button buttonStyle={buttonStyleObject.bordered}>{t('button.notNow')}</Button>
        </Sample>
        <Sample name="Disabled" style={half}>
          <Button disabled>{t('button.startHunt')}</Button>
        </Sample>
        <Sample name="Loading" style={half}>
          <Button loading>{t('button.startHunt')}</Button>
        </Sample>
      </Row>
      <Row>
        <Sample name="IconButton">
          <IconButton title="Photo" iconSource={pictures.CrownHunt} onPress={nothing} />
        </Sample>
        <Sample name="Disabled">
          <IconButton title="Photo" iconSource={pictures.CrownHunt} onPress={nothing} disabled />
        </Sample>
      </Row>
      <Row>
        <Sample name="QrCodeButton">
          <Row>
            <QrCodeButton onPress={nothing} />
            <QrCodeButton linkScreen="Contacts" onPress={nothing} />
          </Row>
        </Sample>
        <Sample name="Checkbox">
          <Row>
            <Checkbox accessibilityLabel="Off" />
            <Checkbox accessibilityLabel="On" checked />
            <Checkbox accessibilityLabel="Locked" checked disabled />
            <Checkbox accessibilityLabel="Large" size={36} defaultChecked color={colors.green2} />
          </Row>
        </Sample>
      </Row>
      <Row>
        <Sample name="RoundButton: large, small">
          <Row>
            <RoundButton label="Large" size={45} onPress={nothing}>
              <images.Check width={24} height={24} />
            </RoundButton>
            <RoundButton label="Small" size={30} onPress={nothing}>
              <images.Check width={18} height={18} />
            </RoundButton>
          </Row>
        </Sample>
        <Sample name="CloseButton">
          <CloseButton onPress={nothing} />
        </Sample>
      </Row>
      <Sample name="SwipeRow with RowBack: pull it to the left">
        <SwipeRow title="Remove" onPress={() => setRemoved(removed + 1)}>
          <Pressable style={front} onPress={() => setOpened(opened + 1)}>
            <Text>{`Opened ${opened}, removed ${removed} times`}</Text>
          </Pressable>
        </SwipeRow>
      </Sample>
    </Section>
  );
};
