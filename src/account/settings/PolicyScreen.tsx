import { useAppConfig } from '@/ui/enterprises/appConfig';
import { ListItem } from '@/ui/layout/ListItem';
import { CardScreen } from '../CardScreen';

export function PolicyScreen() {
  const { terms, privacy } = useAppConfig().links;
  return (
    <CardScreen title="Policies & Agreements">
      <ListItem title={terms.label} onPress={terms.open} />
      <ListItem title={privacy.label} onPress={privacy.open} />
    </CardScreen>
  );
}
