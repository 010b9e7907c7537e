import { observer } from 'mobx-react-lite';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ExpandableHeader } from '#/zelkui/src/expandable-header/expandable-header';
import { BackButton, type HeaderViewProps, isPartnerEdition } from './header-parts';

export const KnowledgeHeader = observer(function KnowledgeHeader({ model }: HeaderViewProps) {
  const content = Container.getInstance(Ids.Content);
  return (
    <ExpandableHeader
      invert={isPartnerEdition()}
      title={model.title || content.getString('chat.knowledge_agent.header.title')}
      subTitle={model.subtitle || content.getString('chat.knowledge_agent.header.subtitle')}
      shouldDisableExpand
      hideExpandableIcon
      // Returning to the tabs closes the chat; replacing it would put a second set of tabs on the first.
      renderLeftSection={() => <BackButton onPress={() => NavService.navigate(Routes.HomeTab)} />}
    />
  );
});
