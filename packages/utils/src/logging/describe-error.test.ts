import { describeError } from './describe-error';

test('a failed request is described without anything secret', () => {
  const error = Object.assign(new Error('Request failed with status code 400'), {
    config: {
      method: 'post',
      url: 'https://identity.invalid/api/v1/users/64ab12/login_email_confirm?code=1234',
      headers: { Authorization: 'Bearer secret', 'x-drelm-request-id': '1ef0' },
      data: '{"login_password":"hunter2"}',
    },
    response: { status: 400, data: { error: 'not_valid' } },
  });
  expect(describeError(error)).toEqual({
    name: 'Error',
    message: 'Request failed with status code 400',
    method: 'POST',
    path: '/api/v1/users/…/login_email_confirm',
    status: 400,
    requestId: '1ef0',
  });
});

test.each([
  ['/api/v2/chats/e_Ab+3=/messages', '/api/v2/chats/…/messages'],
  ['/user/8812345/profile?client=native', '/user/…/profile'],
  ['api/v1/region/by-ip', 'api/v1/region/by-ip'],
])('%s is logged as %s', (url, path) => {
  expect(describeError({ config: { url } }).path).toBe(path);
});

test('a damaged text is not quoted', () => {
  const parse = () => JSON.parse('{"smoker": never}');
  expect(parse).toThrow('smoker');
  try {
    parse();
  } catch (error) {
    expect(describeError(error)).toEqual({ name: 'SyntaxError' });
  }
});

test.each([
  ['text', 'text'],
  [undefined, 'undefined'],
  [null, 'null'],
])('%p has a message', (thrown, message) => {
  expect(describeError(thrown)).toEqual({ message });
});
