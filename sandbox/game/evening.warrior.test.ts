/*
 * Runs the shared evening tests for the warrior, job 0.
 */
import { testEvenings } from '../../tests/evening';

testEvenings('warrior', 0);
