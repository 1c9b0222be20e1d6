import { checkMoneyRun } from './checkMoneyRun';

checkMoneyRun(2);
