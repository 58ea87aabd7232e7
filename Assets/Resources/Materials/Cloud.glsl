// Clouds of bad weather while lightning that stays inside them shines through their billows.
#include Light
#include LitFrom

// Where the lightning is, and 1 by half its width and height; then how bright it is.
uniform vec4 _GlimmerAt = vec4(0, 0, 1, 1);
uniform float _Glimmer = 0;

const vec3 GLIMMER = vec3(3.6, 3.8, 4.4);
const float RINGS = 5.0;

vec4 paint() {
    vec4 c = picture();
    vec3 shine = lit();
    float near = max(1.0 - length((floor(spot) - _GlimmerAt.xy) * _GlimmerAt.zw), 0.0), tone = sqrt(luma(c.rgb));
    // Its edge follows the billows: their pale tops light up first. Single clouds are paler than the closed deck.
    bool single = tone > 0.68;
    float billow = min(5.0 * near, 1.0) * (single ? 1.6 * (tone - 0.86) : 1.8 * (tone - 0.53));
    shine += _Glimmer * (single ? 0.45 : 1.0) * GLIMMER * floor(clamp(near + billow, 0.0, 1.0) * RINGS + 0.4) / RINGS;
    return c * tint * vec4(shine, 1.0);
}
