import { api } from '#/drelmpy-http-api-client/src/api';
import { HeadStart } from '#/utils/src/async/head-start';
import { expectHomepageCases } from '../store/chats/homepage-cases';

/** The main edition's home tab, which goes out while the app still shows its loader. */
export const homepageRequest = new HeadStart(async () => {
  const storeCases = expectHomepageCases();
  return { storeCases, homepage: await api.getHomepage() };
});
