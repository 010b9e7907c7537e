import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { useTheme } from 'styled-components/native';
import { Color } from '#/zelkui/src/color';
import { ExpandableHeader } from '#/zelkui/src/expandable-header/expandable-header';
import { Lottie } from '#/zelkui/src/lottie/lottie';
import { LottieAnimations } from '#/zelkui/src/lottie/lottie-animations';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { hasWhiteChat } from '#/zelkui/src/style/has-white-chat';
import { SymptomIcon } from '#/zelkui/src/symptom-icon/symptom-icon';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { BackButton, type HeaderViewProps, isPartnerEdition, ProgressStrip } from './header-parts';
import { HelpButton } from './help-button';

/** The interview's header. While it names how many people are like the member, its title unfolds a summary. */
export const AnamnesticHeader = observer(function AnamnesticHeader({ model }: HeaderViewProps) {
  const { completion, completionSteps, doctorName } = model.facts;
  const isLocked = completionSteps !== undefined || doctorName !== undefined || !model.subtitle;
  // The summary, with its pictures, is drawn only while it can be seen.
  const [isUnfolded, setUnfolded] = useState(false);

  return (
    <ExpandableHeader
      invert={isPartnerEdition()}
      backgroundColor={Color.BackgroundChat}
      title={model.title ?? ''}
      subTitle={model.subtitle ?? null}
      shouldDisableExpand={isLocked && !isUnfolded}
      hideExpandableIcon={isLocked}
      renderLeftSection={() => <BackButton onPress={model.backPress} />}
      renderRightSection={() => <HelpButton helpIcon style={styles.help} />}
      renderMiddleSection={(isCollapsed) => (
        <ProgressStrip completion={isCollapsed ? completion : 0} numberOfSteps={completionSteps?.length ?? 0} />
      )}
      renderExpandableView={() => isUnfolded && <CaseSummary model={model} />}
      playSymptomAnimation={() => setUnfolded(true)}
      didToggleExpandableSection={(isHidden) => setUnfolded(!isHidden)}
    />
  );
});

const CaseSummary = observer(function CaseSummary({ model }: HeaderViewProps) {
  const color = hasWhiteChat(useTheme()) ? Color.TextGeneral : Color.TextOverChat;
  const isMoving = !useReducedMotion();
  return (
    <View>
      <Lottie source={LottieAnimations.ChatHeader} autoPlay={isMoving} flipRTL containerStyle={styles.background} />
      <View style={styles.summary}>
        {Boolean(model.iconURL || model.symptomAnimation) && (
          <SymptomIcon
            uri={model.iconURL}
            animation={isMoving ? model.symptomAnimation : undefined}
            size={110}
            style={styles.icon}
          />
        )}
        <View style={styles.texts}>
          <Text typo={Typography.SystemBold} color={color}>
            {model.title}
          </Text>
          <Markdown typo={Typography.SystemRegular} color={color}>
            {model.descriptionText}
          </Markdown>
        </View>
        <View style={styles.figures}>
          <Text typo={Typography.SystemInfoBold} color={color}>
            {model.genderText}
          </Text>
          <Text typo={Typography.SystemInfoBold} color={color}>
            {model.ageText}
          </Text>
        </View>
        {Boolean(model.symptomsNames) && (
          <Text typo={Typography.SystemInfo} color={color}>
            {model.symptomsNames}
          </Text>
        )}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  help: { marginEnd: 10 },
  background: { position: 'absolute', top: 0, left: 0, right: 0 },
  summary: { gap: 20, marginTop: 10, marginHorizontal: 15, marginBottom: 25 },
  icon: { alignSelf: 'center' },
  texts: { gap: 5 },
  figures: { flexDirection: 'row', columnGap: 50, flexWrap: 'wrap' },
});
