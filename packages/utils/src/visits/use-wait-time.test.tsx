import { renderHook, waitFor } from '@testing-library/react-native';
import { initSalesforceClient } from '#/salesforce-service/src/client';
import { provideContent } from '#/services/src/testing/provide-content';
import { useWaitTime } from './use-wait-time';

let answer: unknown;

beforeAll(() => {
  provideContent({ 'home.tab.video_visit.available_section.text': '{{lower}} to {{upper}} minutes' });
  initSalesforceClient({ baseUrl: 'https://patient.invalid' }).defaults.adapter = async (config) => ({
    data: answer,
    status: 200,
    statusText: 'OK',
    headers: {},
    config,
  });
});

test.each([
  ['whole minutes', { totalWaitTimeLowerBound: 12.7, totalWaitTimeUpperBound: 20.2 }, '12 to 20 minutes'],
  ['no estimate when half of it is missing', { totalWaitTimeLowerBound: 12.7 }, 'Available now'],
  ['no estimate when it is null', { totalWaitTimeLowerBound: null, totalWaitTimeUpperBound: null }, 'Available now'],
])('members read %s', async (_, waitTime, text) => {
  answer = waitTime;
  const { result } = renderHook(useWaitTime);
  expect(result.current.getAvailableSectionText()).toBe('Checking the wait time');
  await waitFor(() => expect(result.current.availableLoading).toBe(false));
  expect(result.current.getAvailableSectionText()).toBe(text);
});
