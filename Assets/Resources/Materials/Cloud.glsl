// Clouds of bad weather while lightning that stays inside them shines through their billows.
#cells picture
#include Light
#include LitFrom
#include Weave

// Where the lightning is, and 1 by half its width and height; then how bright it is.
uniform vec4 _GlimmerAt = vec4(0, 0, 1, 1);
uniform float _Glimmer = 0;

const vec3 GLIMMER = vec3(0.74, 0.83, 1.0);

vec4 paint() {
    vec4 c = picture();
    vec2 away = floor(spot) - _GlimmerAt.xy, off = away * _GlimmerAt.zw / vec2(1.6, 1.5);
    // Each has a size of its own, and so another shape.
    float near = 1.15 - length(off) + 0.9 * (hills(away / vec2(53, 21) + 5000.0 * _GlimmerAt.z) - 0.6);
    // It comes from deep inside: the shaded undersides of billows let most of it through, and their upper edges stand dark in
    // front of it. All layers have the same three tones, which their tint has shaded.
    float tone = sqrt(luma(c.rgb) / max(tint.g, 0.01)), thin = tone > 0.655 ? -0.42 : tone > 0.585 ? 0.0 : 0.2;
    float shine = woven(ivec2(floor(spot)), clamp(near + thin * smoothstep(0.0, 0.4, near), 0.0, 1.0), 5.0);
    return vec4(mix(c.rgb * tint.rgb * lit(), GLIMMER, _Glimmer * shine * shine), c.a * tint.a);
}
