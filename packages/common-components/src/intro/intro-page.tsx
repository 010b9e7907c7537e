import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Button } from '#/zelkui/src/button/button';
import { Header } from '#/zelkui/src/header/header';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Text } from '#/zelkui/src/text/text';
import { Typography, type TypographyName } from '#/zelkui/src/typography';
import { Screen } from '../screen/screen';
import type { IntroParams } from './intro-screens';
import { useFunnelEvent } from './use-funnel-event';

/** The route's parameters that every such page takes. */
export const INTRO_PARAMS = [
  'title',
  'description',
  'headerTitle',
  'buttonTitle',
  'image',
  'textAlignment',
  'onDone',
  'analyticsName',
  'goToUrgentCare',
] as const;

interface IntroPageProps extends IntroParams {
  picture: ReactNode;
  descriptionTypo: TypographyName;
  showShadow?: boolean;
  /** Stands at the foot of the page. */
  children?: ReactNode;
}

/** A picture, a title, a text and the button that goes on. */
export function IntroPage(props: IntroPageProps) {
  const { headerTitle, title, description, textAlignment = 'center', analyticsName } = props;
  const buttonTitle = props.buttonTitle || Container.getInstance(Ids.Content).getString('common.continue', 'Continue');
  const leave = useLeaveOwnRoute();
  useFunnelEvent(analyticsName);

  const goOn = () => {
    if (analyticsName) void Container.getInstance(Ids.Analytics).trackButtonPress(`${analyticsName}_continue`);
    props.onDone?.();
  };

  const renderHeader = () => (
    <Header
      invert
      centerTitle={headerTitle}
      typoOverride={Typography.WebBodyBold}
      rightIconName="closeX"
      onRightIconPress={leave}
      showShadow={props.showShadow}
    />
  );
  return (
    <Screen invert renderHeader={renderHeader}>
      <ScrollView contentContainerStyle={styles.page}>
        {props.picture}
        <View style={styles.body}>
          <View style={styles.texts}>
            <Text role="heading" typo={Typography.WebH3} align={textAlignment} style={styles.bold}>
              {title}
            </Text>
            <Markdown typo={props.descriptionTypo} textAlign={textAlignment}>
              {description}
            </Markdown>
          </View>
          <Button title={buttonTitle} typoOverride={Typography.WebButtonBold} style={styles.button} onPress={goOn} />
        </View>
        {props.children && <View style={styles.foot}>{props.children}</View>}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingBottom: Spacing.underHeader },
  body: { gap: Spacing.betweenSections, paddingHorizontal: Spacing.margin, paddingVertical: Spacing.underHeader },
  texts: { gap: Spacing.betweenCards },
  bold: { fontWeight: 'bold' },
  button: { alignSelf: 'center', minWidth: 200, minHeight: 44 },
  foot: { marginTop: 'auto', paddingHorizontal: Spacing.margin },
});
