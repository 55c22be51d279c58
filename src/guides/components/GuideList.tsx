/*
 * Makes a row for each entry of the guide table, less the codes in `passed`, and starts the guide
 * whose row is pressed. The press stores the guide's code and then replaces the screen with
 * GuideSlide. No route parameter goes along, so the code has to be in the store before the screen
 * changes.
 */
import SimpleLineIcons from '@expo/vector-icons/SimpleLineIcons';
import { StackActions, useNavigation } from '@react-navigation/native';
import { RowPress } from '../../components/RowPress';
import { band } from '../../components/SettingBand';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { type TextKey, useTranslation } from '../../resources/i18n';
import { useAppDispatch } from '../../store/hooks';
import { type GuideCode, type GuideKey, guideTypes } from '../records';
import { setGuideType } from '../setters';

/**
 * One key differs from its translation: createTeam reads guides.list.huntingTeam, while profile,
 * for example, reads guides.list.profile.
 */
const labelOf = (key: GuideKey): TextKey =>
  key === 'createTeam' ? 'guides.list.huntingTeam' : `guides.list.${key}`;

const guideList = Object.entries(guideTypes).map(([key, type]) => ({
  name: labelOf(key as GuideKey),
  type,
}));

/** The guides to choose from; the chosen one takes the place of the screen. */
export const GuideList = ({ passed = [] }: { passed?: GuideCode[] }) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const play = (type: GuideCode) => {
    // A row can still be pressed while the screens change; a second press would replace the new
    // screen again.
    if (!navigation.isFocused()) return;
    dispatch(setGuideType(type));
    navigation.dispatch(StackActions.replace('GuideSlide'));
  };
  return guideList
    .filter(({ type }) => !passed.includes(type))
    .map(({ name, type }) => (
      <ShadowWrapper key={type}>
        <RowPress accessibilityLabel={t(name)} style={band.row} onPress={() => play(type)}>
          <Text style={band.label}>{t(name)}</Text>
          <SimpleLineIcons name="arrow-right" size={18} color={colors.grey} />
        </RowPress>
      </ShadowWrapper>
    ));
};
