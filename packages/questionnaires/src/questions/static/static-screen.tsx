import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { type StaticScreenData, StaticScreenLayout } from '#/wire/src/questionnaires';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { CheckCircleIcon } from '#/zelkui/src/vector-icons/check-circle-icon';
import { QuestionFrame, SubmitButton } from '../question-frame';
import { QuestionnaireImage } from './questionnaire-image';
import { Stepper } from './stepper';

interface StaticScreenProps {
  data?: StaticScreenData;
  isLoading: boolean;
  onContinue: () => void;
}

const LAYOUTS = new Map<unknown, ComponentType<StaticScreenData>>([
  [StaticScreenLayout.TRANSITION, TransitionStaticScreen],
  [StaticScreenLayout.DOWNLOAD, TransitionStaticScreen],
  [StaticScreenLayout.BULLETS, BulletsStaticScreen],
  [StaticScreenLayout.ITEMS, ItemsStaticScreen],
  [StaticScreenLayout.STEPPER, StepperStaticScreen],
]);

/** A page that asks nothing. The "download" page is an end: it has no button. */
export function StaticScreen({ data, isLoading, onContinue }: StaticScreenProps) {
  if (!data) return null;
  const Layout = LAYOUTS.get(data.layout);
  const footer = data.layout !== StaticScreenLayout.DOWNLOAD && (
    <SubmitButton title={data.cta?.text} disabled={isLoading} onPress={onContinue} />
  );
  return <QuestionFrame footer={footer}>{Layout && <Layout {...data} />}</QuestionFrame>;
}

function TransitionStaticScreen({ image, content }: StaticScreenData) {
  return (
    <>
      <QuestionnaireImage {...image} />
      <Title text={content} />
    </>
  );
}

function BulletsStaticScreen({ bullets, ...page }: StaticScreenData) {
  const color = colorFromTheme(useTheme(), Color.BrandPrimary);
  return (
    <>
      <TransitionStaticScreen {...page} />
      <View style={styles.rows}>
        {bullets?.map((bullet) => (
          <Row key={bullet} mark={<CheckCircleIcon fill={color} />} title={bullet} />
        ))}
      </View>
    </>
  );
}

function ItemsStaticScreen({ content, items }: StaticScreenData) {
  return (
    <>
      <Title text={content} />
      {items?.map(({ icon, title, subtitle }) => (
        <Row key={title} mark={<QuestionnaireImage {...icon} />} title={title} subtitle={subtitle} />
      ))}
    </>
  );
}

function StepperStaticScreen({ image, content, steps, activeStep }: StaticScreenData) {
  const highest = useWindowDimensions().height / 4;
  return (
    <>
      <QuestionnaireImage {...image} height={Math.min(image?.height ?? 0, highest)} />
      <Title text={content} />
      {steps && <Stepper steps={steps} activeStep={activeStep} />}
    </>
  );
}

function Title({ text }: { text?: string }) {
  if (!text) return null;
  return (
    <Text typo={Typography.H3Mobile} accessibilityRole="header">
      {text}
    </Text>
  );
}

function Row({ mark, title, subtitle }: { mark: ReactNode; title?: string; subtitle?: string }) {
  return (
    <View style={styles.row}>
      <View>{mark}</View>
      <View style={styles.words}>
        <Markdown typo={Typography.BodyMobile}>{title}</Markdown>
        {subtitle ? (
          <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
            {subtitle}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: Spacing.betweenFields },
  row: { flexDirection: 'row', gap: Spacing.betweenCards },
  words: { flex: 1, gap: Spacing.tight },
});
