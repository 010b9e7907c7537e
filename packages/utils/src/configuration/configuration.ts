import { buildConfiguration } from '#/platform/src/configuration';
import { createLogger } from '#/utils/src/logging/create-logger';

const logger = createLogger('utils/src/configuration/configuration');

/** The build's table of text values. Values may change while the app runs, so read them when they are needed. */
class Configuration {
  private namespace: string | undefined;

  get(key: string): string | undefined {
    return buildConfiguration[key];
  }

  set(key: string, value: string | undefined): void {
    buildConfiguration[key] = value;
  }

  isTrue(key: string): boolean {
    return /^(true|1|yes|on)$/i.test(this.get(key)?.trim() ?? '');
  }

  getNumber(key: string): number | undefined {
    const text = this.get(key)?.trim();
    const number = Number(text);
    return text && Number.isFinite(number) ? number : undefined;
  }

  /** Name of the environment that the build was made for: "local", "staging", "production" … */
  get environment(): string {
    return this.get('ENVIRONMENT') ?? 'production';
  }

  /**
   * Test builds can talk to a deployment of its own beside their environment's. Its name takes the environment's place
   * in the service addresses: "api.integ.example.com" becomes "api.branch-7.example.com".
   */
  setRemoteInfraNamespace(namespace: string): void {
    if (!/^[a-z\d]([a-z\d-]{0,61}[a-z\d])?$/i.test(namespace)) {
      logger.warn('The stored infrastructure namespace is no host label');
      return;
    }
    const present = this.namespace ?? this.environment;
    for (const [key, value] of Object.entries(buildConfiguration)) {
      this.set(key, value && replaceHostLabel(value, present, namespace));
    }
    this.namespace = namespace;
  }
}

function replaceHostLabel(address: string, present: string, next: string): string {
  return address.replace(/^(https?:\/\/)([^/:?#]+)/i, (_, scheme: string, host: string) => {
    const labels = host.split('.').map((label) => (label === present ? next : label));
    return scheme + labels.join('.');
  });
}

export const configuration = new Configuration();
