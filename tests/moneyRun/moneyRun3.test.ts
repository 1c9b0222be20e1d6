import { checkMoneyRun } from './checkMoneyRun';

checkMoneyRun(3);
