import Baby from 'lucide-react-native/icons/baby';
import Brain from 'lucide-react-native/icons/brain';
import CalendarHeart from 'lucide-react-native/icons/calendar-heart';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import Compass from 'lucide-react-native/icons/compass';
import HeartPulse from 'lucide-react-native/icons/heart-pulse';
import MessageCircleQuestionMark from 'lucide-react-native/icons/message-circle-question-mark';
import Pill from 'lucide-react-native/icons/pill';
import Sprout from 'lucide-react-native/icons/sprout';
import Stethoscope from 'lucide-react-native/icons/stethoscope';
import TestTube from 'lucide-react-native/icons/test-tube';
import Thermometer from 'lucide-react-native/icons/thermometer';
import UserRoundSearch from 'lucide-react-native/icons/user-round-search';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Disc } from '#/theme/src/icons/drawings/disc';
import type { PictureProps } from '#/theme/src/icons/icon-entry';
import { Color, type ColorName } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';

/** Line icons of one ink, each on a pale disc. */
export const HomeButtonsIcons = {
  BlueStethoscopeIcon: onDisc(Stethoscope, Color.Blue90),
  CommonCareIcon: onDisc(Thermometer, Color.ZelkOrange95),
  OngoingCareIcon: onDisc(HeartPulse, Color.ZelkMint90),
  MentalHealthIcon: onDisc(Brain, Color.ZelkBurgundy95),
  PedsIcon: onDisc(Baby, Color.Yellow90),
  AnnualCheckupIcon: onDisc(CalendarHeart, Color.ZelkLime95),
  WellnessCheckIcon: onDisc(Sprout, Color.ZelkLime95),
  ChatTriageIcon: onDisc(Compass, Color.ZelkCeleste95),
  MedicationsIcon: onDisc(Pill, Color.ZelkCeleste95),
  ReferralIcon: onDisc(UserRoundSearch, Color.ZelkSky95),
  AskQuestionIcon: onDisc(ClipboardList, Color.Blue90),
  YellowTestTubeIcon: onDisc(TestTube, Color.Yellow90),
  InfoIcon: onDisc(MessageCircleQuestionMark, Color.ZelkSky95),
  CovidIcon,
};

function onDisc(icon: ComponentType<PictureProps>, ground: ColorName): ComponentType {
  return () => (
    <View style={styles.disc}>
      <Disc icon={icon} ground={ground} ink={Color.TextGeneral} />
    </View>
  );
}

function CovidIcon() {
  const backgroundColor = colorFromTheme(useTheme(), Color.ZelkMint90);
  return (
    <View style={[styles.disc, { backgroundColor }]}>
      <Icon name="covid" size={24} color={Color.TextGeneral} />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { width: 48, height: 48, borderRadius: 24, alignItems: 'center', justifyContent: 'center' },
});
