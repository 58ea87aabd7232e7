// Living grass under the 2D light, drying to straw. What isn't green, such as a blossom, keeps most of its colour.
#include Light
#include LitFrom

// The colour of straw, and how dry the grass is.
uniform vec4 _Dry = vec4(1, 1, 1, 0);

vec4 paint() {
    vec4 c = picture();
    float green = smoothstep(0.0, 0.25, (c.g - c.r) / max(c.g, 0.001));
    vec3 straw = luma(c.rgb) * _Dry.rgb;
    c.rgb = mix(c.rgb, straw, _Dry.a * mix(0.4, 1.0, green));
    return c * tint * vec4(lit(), 1.0);
}
