import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Routes } from '#/services/src/routes';
import { Header } from '#/zelkui/src/header/header';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Page } from '#/zelkui/src/page/page';
import { Typography } from '#/zelkui/src/typography';

export interface PromoTosParams {
  title: string | undefined;
  termsLongText: string | undefined;
}

function Terms({ title, termsLongText }: PromoTosParams) {
  return (
    <Screen invert renderHeader={() => <Header invert showBack centerTitle={title} />}>
      <Page testID="zelkmd_promo_tos_scroll" tabIndex={0}>
        <Markdown typo={Typography.SystemInfo}>{termsLongText}</Markdown>
      </Page>
    </Screen>
  );
}

/** The terms of an offer. */
export const ZelkMdPromoTos = mapNavigationToProps(Routes.ZelkMdPromoTos, ['title', 'termsLongText'])(Terms);
