/** A face for somebody of that job. */
export const faceOf = (job = 0): string => `people/face-${2 * job + 1}`;
