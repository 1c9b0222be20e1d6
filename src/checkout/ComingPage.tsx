import { Label } from '@/ui/typography';

/** Stands for a page that is still to be built. */
export const ComingPage = () => <Label center>This step is still to come.</Label>;
