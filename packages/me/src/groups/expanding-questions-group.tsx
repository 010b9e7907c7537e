import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import type { ProfileGroup } from '#/wire/src/profile';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { showPopupWithContactInfoForNotEditableFields } from '../profile-utils/show-contact-popup';
import { DataRow } from '../rows/question-row';
import { GroupRows, GroupTitle } from './group-parts';

interface ExpandingQuestionsGroupProps {
  group: ProfileGroup;
  memberId: string;
  memberName: string;
}

/** The member's general information: a card with their name, which a press opens for good. */
export function ExpandingQuestionsGroup({ group, memberId, memberName }: ExpandingQuestionsGroupProps) {
  const theme = useTheme();
  const [isExpanded, setExpanded] = useState(false);
  const card = [styles.card, { backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat) }];

  if (!isExpanded) {
    return (
      <Touchable
        testID="expand_questions_group"
        accessibilityRole="button"
        accessibilityHint={Container.getInstance(Ids.Content).getString('me.group.expand')}
        accessibilityState={{ expanded: false }}
        activeOpacity={0.9}
        style={card}
        onPress={() => setExpanded(true)}
      >
        <Icon name="pencil" flipRTL color={Color.ButtonBlueText} style={styles.pencil} />
        <Text typo={Typography.H2Mobile} align="center" style={styles.name}>
          {memberName}
        </Text>
        <Text color={Color.TextSecondary} align="center">
          {group.description}
        </Text>
        <Text typo={Typography.BodyMobileBold} color={Color.ButtonBlueText} align="center">
          {group.expand_button_title}
        </Text>
      </Touchable>
    );
  }
  return (
    <View style={card}>
      <View style={styles.heading}>
        <GroupTitle title={group.title} />
      </View>
      <View>
        <Touchable accessibilityRole="button" onPress={showPopupWithContactInfoForNotEditableFields}>
          <DataRow name={Container.getInstance(Ids.Content).getString('profile.name', 'Name')} value={memberName} />
        </Touchable>
        <GroupRows isEditable honoursDisabled group={group} memberId={memberId} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: Spacing.inGroup, padding: Spacing.margin, borderRadius: 20 },
  pencil: { position: 'absolute', top: Spacing.margin, end: Spacing.margin },
  heading: { flexDirection: 'row', justifyContent: 'center' },
  name: { marginHorizontal: Spacing.betweenSections },
});
