import { checkMoneyRun } from './checkMoneyRun';

checkMoneyRun(4);
