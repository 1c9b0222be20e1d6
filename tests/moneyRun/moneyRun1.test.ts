import { checkMoneyRun } from './checkMoneyRun';

checkMoneyRun(1);
