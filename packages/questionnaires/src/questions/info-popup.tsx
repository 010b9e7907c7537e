import { ScrollView, StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { Button } from '#/zelkui/src/button/button';
import { Color } from '#/zelkui/src/color';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Typography } from '#/zelkui/src/typography';

export function showInfoPopup(body?: string, buttonText?: string): void {
  const content = Container.getInstance(Ids.Content);
  NavService.navigate(Routes.GenericPopup, {
    component: ({ closeDrawer }: { closeDrawer?: () => void }) => (
      <InfoPopup body={body} buttonText={buttonText || content.getString('common.close')} onPress={closeDrawer} />
    ),
    componentProps: { popupTitle: content.getString('common.more_info') },
    showClose: false,
  });
}

function InfoPopup({ body, buttonText, onPress }: { body?: string; buttonText?: string; onPress?: () => void }) {
  const backgroundColor = colorFromTheme(useTheme(), Color.QuestionnaireSubmitButton);
  return (
    <ScrollView contentContainerStyle={styles.card}>
      <Markdown typo={Typography.SystemMedium} textAlign="center">
        {body}
      </Markdown>
      <Button style={{ backgroundColor }} onPress={onPress}>
        {buttonText}
      </Button>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ card: { gap: Spacing.underHeader, padding: Spacing.margin } });
