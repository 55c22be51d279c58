import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { BackButton } from '../../components/BackButton';
import { BgVideo } from '../../components/BgVideo';
import { BottomNavigation } from '../../components/BottomNavigation';
import { ChatContainer } from '../../components/ChatContainer';
import { ChatHeader } from '../../components/ChatHeader';
import { Header } from '../../components/Header';
import { Heading } from '../../components/Heading';
import { QrCodeButton } from '../../components/QrCodeButton';
import { ScreenFrame } from '../../components/ScreenFrame';
import { SectionTitle } from '../../components/SectionTitle';
import { Sheet } from '../../components/Sheet';
import { Text } from '../../components/Text';
import { Title, titleVariant } from '../../components/Title';
import { colors } from '../../resources/colors';
import { i18n } from '../../resources/i18n';
import { images } from '../../resources/images';
import { Sample, Section } from './Section';

const nothing = () => undefined;

const Frame = ({ children }: PropsWithChildren) => (
  <View
    style={{
      height: 190,
      borderRadius: 12,
      overflow: 'hidden',
      borderWidth: 1,
      borderColor: colors.lightGrey3,
    }}
  >
    {children}
  </View>
);

export const Frames = () => (
  <Section title="Screen frames">
    <Sample name="ChatHeader over the map, ChatContainer">
      <Frame>
        <ChatHeader
          renderLeft={<BackButton onPress={nothing} />}
          renderRight={<QrCodeButton onPress={nothing} />}
        >
          <Title variant={titleVariant.h5}>{i18n.t('teams.title')}</Title>
        </ChatHeader>
        <ChatContainer />
      </Frame>
    </Sample>
    <Sample name="ChatHeader, filled">
      <Frame>
        <ChatHeader bgFill renderLeft={<BackButton onPress={nothing} />}>
          <Heading>{i18n.t('leftMenu.contacts')}</Heading>
        </ChatHeader>
        <ChatContainer />
      </Frame>
    </Sample>
    <Sample name="ScreenFrame">
      <Frame>
        <ScreenFrame bgFill title={i18n.t('account.title')} onBack={nothing}>
          <Text style={{ padding: 24 }}>The screen's content.</Text>
        </ScreenFrame>
      </Frame>
    </Sample>
    <Sample name="Sheet: pull it up or down">
      <Frame>
        <Sheet snapPoints={[80, 150]} enableDynamicSizing={false}>
          <Text style={{ paddingHorizontal: 24 }}>The sheet's content.</Text>
        </Sheet>
      </Frame>
    </Sample>
    <Sample name="Header with a second button">
      <Header
        title="A title too long for its place"
        onBackPressed={nothing}
        auxiliaryButton={{ label: 'Settings', icon: <images.Settings />, action: nothing }}
      />
    </Sample>
    <Sample name="BgVideo">
      <Frame>
        <BgVideo />
      </Frame>
    </Sample>
    <Sample name="BottomNavigation">
      <BottomNavigation
        data={[
          { image: images.Chat, label: 'All', onPress: nothing, isActive: true },
          { image: images.Group, label: 'Teams', onPress: nothing, badges: 3 },
          { image: images.Calendar, label: 'Hunts', onPress: nothing, badges: 0 },
        ]}
      />
    </Sample>
    <Sample name="Title">
      <View style={{ backgroundColor: colors.brown, padding: 15, borderRadius: 12 }}>
        {Object.values(titleVariant).map(variant => (
          <Title key={variant} variant={variant}>
            {variant}
          </Title>
        ))}
      </View>
    </Sample>
    <Sample name="SectionTitle">
      <SectionTitle>{i18n.t('team.section.members')}</SectionTitle>
    </Sample>
  </Section>
);
