/*
 * Runs the shared evening tests for the mage, job 1.
 */
import { testEvenings } from '../../tests/evening';

testEvenings('mage', 1);
