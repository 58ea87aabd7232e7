// Light of the burst: rays behind the tree, and rings that spread in the air and over the land. A ring has a bright rim, a body
// and a blue inner edge.
#cells world
#include Weave

// Of each ring: middle, radius, and how much of it is left, from 1 to 0. The last two lie on the ground.
uniform vec4 _Rings[4];
const int GROUND = 2;

// Height of a ring as a share of its width, in the air and on the ground.
const float AIR_FLAT = 0.3, GROUND_FLAT = 0.13;

// 1 for the halves that pass behind the tree, with the rays; -1 for those in front.
uniform float _Half = 1;

// Of the rays: middle, length and strength; then how far they have turned.
uniform vec4 _Burst;
uniform float _Turn;

const vec3 TONES[3] = vec3[](vec3(0.97, 1.0, 1.0), vec3(0.74, 0.93, 1.0), vec3(0.42, 0.72, 0.98));
const float SOLID[3] = float[](0.95, 0.75, 0.5);

// Width of a ring in pixels, and number of rays.
const float RING = 34.0, RAYS = 17.0;

vec4 paint() {
    ivec2 cell = ivec2(floor(spot));
    vec2 at = floor(spot) + 0.5;
    if (at.y < 0.0) return vec4(0.0);
    int tone = 3;
    float left = 0.0;
    for (int i = 0; i < 4; i++) {
        vec4 ring = _Rings[i];
        vec2 off = (at - ring.xy) / vec2(1.0, i < GROUND ? AIR_FLAT : GROUND_FLAT);
        float behind = (ring.z - length(off)) / RING;
        if (behind < 0.0 || behind >= 1.0 || off.y * _Half < 0.0 || ring.w <= 0.0) continue;
        tone = min(tone, behind < 0.2 ? 0 : behind + 0.3 * dither(cell) < 0.75 ? 1 : 2);
        left = max(left, ring.w * (behind < 0.5 ? 1.0 : 2.0 - 2.0 * behind));
    }
    if (tone < 3) return vec4(toLinear(TONES[tone]), woven(cell, min(1.5 * left, 1.0), 4.0) * SOLID[tone]);
    if (_Half < 0.0) return vec4(0.0);

    vec2 away = at - _Burst.xy;
    float turn = atan(away.y, away.x) / (2.0 * PI) * RAYS + _Turn, ray = mod(floor(turn), RAYS), aside = abs(fract(turn) - 0.5);
    float far = length(away) / (_Burst.z * (0.7 + 0.6 * chance(ray)));
    float light = 1.3 * (1.0 - far) * step(aside, 0.2 + 0.14 * chance(ray + 0.5));
    return vec4(toLinear(TONES[0]), woven(cell, clamp(light, 0.0, 1.0) * _Burst.w, 5.0) * 0.85);
}
