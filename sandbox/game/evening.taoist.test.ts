/*
 * Runs the shared evening tests for the taoist, job 2.
 */
import { testEvenings } from '../../tests/evening';

testEvenings('taoist', 2);
