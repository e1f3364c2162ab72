import { notBuilt } from '../src/services/notBuilt';

for (const [service, names] of Object.entries(notBuilt)) {
  for (const name of names) console.log(`services.${service}.${name}`);
}
