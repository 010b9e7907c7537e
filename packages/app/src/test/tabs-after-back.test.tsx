import { screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { NavService } from '#/navigation/src/nav-service';
import { fakeConfiguration } from '#/platform/src/configuration/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { carePlanOfCase } from '../../../../local-backend/src/care-plan/care-plans';
import { orderLabs } from '../../../../local-backend/src/care-plan/lab-results';
import { seedCarePlans } from '../../../../local-backend/src/care-plan/seed-care-plans';
import { priceById } from '../../../../local-backend/src/payments/prices';
import { startMembership } from '../../../../local-backend/src/payments/subscriptions';
import { wallets } from '../../../../local-backend/src/payments/wallets';
import { anyChat } from '../../../../local-backend/src/services/main-backend/chat-control';
import { CarePlanTab } from '../care-plan-tab/care-plan-tab';
import { ChatTabZidiru } from '../chats-tab/main-edition/chat-tab-zidiru';
import { ChatsTabVisitIntake } from '../chats-tab/visits/chats-tab-visit-intake';
import { HomeTab2024 } from '../partner-home-tab/home-tab-2024';
import { ProfileTab } from '../profile-tab/profile-tab';

const visit = { visitType: 'virtual_doctor', status: 'pending', title: 'Sore knee', messages: [{ type: 'text' }] };
const inAnHour = () => Math.floor(Date.now() / 1000) + 3600;

/** On another phone of the account, or by a clinician. */
const changes = {
  visits: async () => {
    anyChat('chat-child-visit').visitAt = undefined;
    await backend.control('POST /chats', { ...visit, owner: 'ana', memberId: 'maya', visitAt: inAnHour() });
  },
  chat: () => backend.control('POST /chats', { ...visit, owner: 'ana', memberId: 'ana-member' }),
  order: () => {
    const [seeded] = seedCarePlans(Date.now()).filter(({ memberId }) => memberId === 'ana-member');
    const plan = carePlanOfCase(seeded?.caseId ?? '');
    if (plan) orderLabs(anyChat('chat-visit-next-week'), plan, [{ code: 'iron', name: 'Iron', about: '' }], 'Quest');
  },
  membership: () => startMembership('ana', priceById('price-membership')),
};

test.each<[edition: string, tab: string, Tab: ComponentType, change: keyof typeof changes, gone: string, come: string]>(
  [
    ['zelk', 'chats', ChatTabZidiru, 'chat', '', 'Sore knee'],
    ['zelk', 'care plan', CarePlanTab, 'order', '', 'Iron'],
    ['zelk', 'profile', ProfileTab, 'membership', '', 'Payment method'],
    ['wendril', 'home', HomeTab2024, 'visits', 'For Leo', 'For Maya'],
    ['wendril', 'chats', ChatsTabVisitIntake, 'chat', '', 'Sore knee'],
    ['wendril', 'care plan', CarePlanTab, 'order', '', 'Iron'],
    ['wendril', 'profile', ProfileTab, 'membership', '', 'Payment method'],
  ],
)(
  'in %s, whoever comes back to the tab %s sees what changed meanwhile',
  async (edition, _, Tab, change, gone, come) => {
    fakeConfiguration.switchEdition(edition);
    await logIn('ana');
    wallets.get('ana').cards = [];
    await renderScreen(<Tab />);
    const agreement = screen.queryByText('I understand');
    if (agreement) await press(agreement);
    if (gone) expect(await screen.findByText(gone)).toBeOnTheScreen();
    expect(screen.queryByText(come)).toBeNull();
    await settle(() => NavService.navigate(Routes.Settings));
    await changes[change]();
    await settle(() => NavService.back());
    expect(await screen.findByText(come)).toBeOnTheScreen();
    expect(gone && screen.queryByText(gone)).toBeFalsy();
  },
);
