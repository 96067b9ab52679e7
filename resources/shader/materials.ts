/**
 * What actors look like for a while, by the name that their pictures ask for: GLSL that changes `vec4 color`, which is
 * premultiplied by its alpha.
 */
export const materials: Readonly<Record<string, string>> = {
  /** Paralysed: a pale yellow cast. */
  'shader/mabi': `
    float light = dot(color.rgb, vec3(0.299, 0.587, 0.114));
    color.rgb = min(mix(color.rgb, light * vec3(1.4, 1.25, 0.45), 0.7), color.a);`,
  /** Petrified: bright grey stone. */
  'shader/shihua': `
    float light = dot(color.rgb, vec3(0.299, 0.587, 0.114));
    color.rgb = vec3(0.96, 0.94, 0.9) * (light * 0.75 + color.a * 0.2);`,
  /** Under the pointer. */
  'shader/SpriteHighLight': 'color.rgb = min(color.rgb * 1.2 + color.a * 0.04, color.a);',
};
