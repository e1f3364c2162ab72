import { dialogs } from '../dialogs';

interface TestAccount {
  /** The provider's own id of the person. */
  sub: string;
  email?: string;
}

const accounts: Record<string, TestAccount> = {
  'Juno Park': { sub: 'juno-park', email: 'juno.park@example.com' },
  'Sam Rivera': { sub: 'sam-rivera', email: 'sam.rivera@example.com' },
  'Someone without an e-mail address': { sub: 'no-address' },
};

/** Stands in for a provider's dialog. The token is the account itself as JSON, which the sandbox accepts. */
export function chooseTestAccount(provider: string, canceledCode: string): Promise<{ sub: string; token: string }> {
  return new Promise((resolve, reject) => {
    const choices = Object.entries(accounts).map(([text, account]) => ({
      text,
      onPress: () => resolve({ sub: account.sub, token: JSON.stringify(account) }),
    }));
    const cancel = {
      text: 'Cancel',
      style: 'cancel' as const,
      onPress: () => reject(Object.assign(new Error('Canceled'), { code: canceledCode })),
    };
    dialogs.alert(`Continue with ${provider}`, 'Choose a test account.', [...choices, cancel]);
  });
}
