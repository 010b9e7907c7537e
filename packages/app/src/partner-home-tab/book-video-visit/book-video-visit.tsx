import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { ofEdition } from '#/utils/src/editions/of-edition';
import { memberProvider } from '#/utils/src/members/member-provider';
import { useWaitTime } from '#/utils/src/visits/use-wait-time';
import { Color, type ColorName } from '#/zelkui/src/color';
import { Gradient } from '#/zelkui/src/gradient/gradient';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { ArrowRight, LightningIcon, ScheduleIcon, StethoscopeWithBackground } from '../../content-cards/notifier/icons';
import { cardLooks } from './card-looks';
import { useScheduledText } from './use-scheduled-text';

const WHITE = '#FFFFFF';

/** The large card that invites to a video visit, now or in the next days. All of it is one button. */
export const BookVideoVisit = observer(function BookVideoVisit({ onPress }: { onPress: () => void }) {
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  const { getAvailableSectionText } = useWaitTime();
  const scheduledText = useScheduledText(memberProvider.getPatientId());

  const edition = Container.getInstance(Ids.Vezodadev).getPartnerType();
  const { Picture, icons } = ofEdition(cardLooks);
  const titleColor = Picture ? Color.TextOverChat : Color.BrandPrimary;
  const colors = { titleColor, textColor: Picture ? Color.TextOverChat : Color.TextGeneralSecondary };
  const ground = Picture
    ? { backgroundColor: colorFromTheme(theme, Color.BrandPrimary) }
    : { borderWidth: 1, borderColor: colorFromTheme(theme, Color.GeneralBorder), paddingTop: 24 };

  const press = () => {
    onPress();
    void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.BOOK_VIDEO_VISIT);
  };

  return (
    <Touchable testID="book-visit-touchable" accessibilityRole="button" style={[styles.card, ground]} onPress={press}>
      {Picture ? <Picture /> : <Gradient from="#EBF9FA" to={WHITE} />}
      {!Picture && edition && <StethoscopeWithBackground style={styles.stethoscope} />}
      <Text
        typo={Typography.GeneralHeading}
        color={titleColor}
        align="center"
        allowFontScaling={false}
        style={[styles.title, { marginTop: Picture ? 120 : 16 }]}
      >
        {content.getString('home.tab.video_visit.title', 'Book a video visit')}
      </Text>
      <View style={styles.columns}>
        <Column
          icon={<LightningIcon {...icons} />}
          title={content.getString('home.tab.video_visit.available_section.title')}
          text={getAvailableSectionText()}
          {...colors}
        />
        <Column
          icon={<ScheduleIcon {...icons} />}
          title={content.getString('home.tab.video_visit.scheduled.title')}
          text={scheduledText}
          {...colors}
        />
      </View>
      <View backgroundColor={Color.PrimaryMint} style={styles.bar}>
        <Text typo={Typography.BodyMobileBold} color={Color.TextOverChat} allowFontScaling={false} style={styles.cta}>
          {content.getString('home.tab.video_visit.cta')}
        </Text>
        <ArrowRight />
      </View>
    </Touchable>
  );
});

interface ColumnProps {
  icon: ReactNode;
  title: string | undefined;
  text: string | undefined;
  titleColor: ColorName;
  textColor: ColorName;
}

function Column({ icon, title, text, titleColor, textColor }: ColumnProps) {
  return (
    <View style={styles.column}>
      {icon}
      <Text typo={Typography.WebInfoBold} color={titleColor} allowFontScaling={false} style={styles.columnTitle}>
        {title}
      </Text>
      <Markdown typo={Typography.SystemLabel} color={textColor} textAlign="center" maxFontSizeMultiplier={1}>
        {text}
      </Markdown>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { minHeight: 314, marginTop: 16, marginHorizontal: 16, borderRadius: 8, overflow: 'hidden' },
  stethoscope: { alignSelf: 'center' },
  title: { marginHorizontal: Spacing.inCard, fontWeight: 'bold', lineHeight: 36 },
  columns: { flexGrow: 1, flexDirection: 'row', paddingTop: Spacing.inCard, paddingBottom: Spacing.margin },
  column: { flex: 1, alignItems: 'center', gap: Spacing.tight, paddingHorizontal: Spacing.inGroup },
  columnTitle: { marginTop: Spacing.tight, lineHeight: 15 },
  bar: { flexDirection: 'row', alignItems: 'center', height: 48, paddingHorizontal: Spacing.inCard },
  cta: { flex: 1, fontSize: 17, lineHeight: 24 },
});
