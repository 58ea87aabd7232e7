// Lying pollen: a dark violet body full of embers, a crest that glows in slow waves, and a pink sheen on what it lies on.
#include Weave

// For each column the pollen's height, how freshly it was stirred, and the snow below it.
uniform sampler2D _HeightTex;

// The strip's height, the column of its first texel, its opacity; and how much crest and ground glow.
uniform vec4 _Pile, _PollenGlow;
uniform float _PollenT;

const vec3 HOT = vec3(0.81, 0.43, 0.84), PINK = vec3(0.62, 0.13, 0.47), BODY = vec3(0.22, 0.055, 0.27),
    DEEP = vec3(0.075, 0.022, 0.13);
const float GLOW_ROWS = 7.0;

vec3 column(float x) {
    return texelFetch(_HeightTex, ivec2(clamp(int(x - _Pile.y), 0, textureSize(_HeightTex, 0).x - 1), 0), 0).rgb;
}

#pass premultiplied
vec4 paint() {
    vec2 cell = floor(spot);
    vec3 here = column(cell.x);
    float deep = here.r;
    for (float i = 1.0; i <= 3.0; i++) deep += column(cell.x - i).r + column(cell.x + i).r;
    deep /= 7.0;
    float stir = here.g, top = floor(here.b + deep + 0.2 + 0.6 * chance(cell.x * 0.013)), under = top - cell.y - 1.0;
    float pulse = 0.55 + 0.45 * sin(cell.x * 0.045 - _PollenT * 1.3 + 3.0 * hills(cell.x / 60.0)), thick = min(deep / 4.0, 1.0);

    if (under < 0.0 || cell.y < here.b) {
        float glow = under < 0.0 ? _PollenGlow.x * (0.45 + 0.4 * pulse + stir) : _PollenGlow.y;
        float near = max(0.0, 1.0 - (under < 0.0 ? -under : here.b - cell.y) / (GLOW_ROWS + 1.0));
        float sheen = woven(ivec2(cell), near * near * thick, 4.0) * min(glow, 1.5) * 0.3;
        return vec4(PINK, 0.6) * sheen * _Pile.z;
    }
    float down = woven(ivec2(cell), clamp(under / 9.0 + 0.5 * (hills(cell / vec2(9.0, 3.0)) - 0.5), 0.0, 1.0), 4.0);
    vec3 body = down < 0.5 ? mix(PINK * 0.7, BODY, 2.0 * down) : mix(BODY, DEEP, 2.0 * down - 1.0);
    float crest = (under < 1.0 ? 0.55 + 0.45 * pulse : under < 2.0 ? 0.22 * pulse : 0.0) * _PollenGlow.x;
    float die = chance(mod(cell, 509.0));
    float ember = step(0.93 - 0.3 * stir, die) * (0.4 + 0.4 * sin(_PollenT * (1.5 + 5.0 * stir) + 900.0 * die));
    return vec4(mix(body + PINK * 0.45 * stir, HOT, clamp(max(crest, ember), 0.0, 1.0)), 1.0) * _Pile.z;
}
