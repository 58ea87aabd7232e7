// A traveller under the ground: a boiling knot of the portal's colours with a white heart, which drags a fraying tail.
#include Dither

uniform vec4 _Clot;         // its place, its radius, and how far it has formed
uniform vec4 _State;        // seconds, how near the time is to running out, speed, glow
uniform float _Clip = 0;    // 1 cuts it off at the ground
uniform vec4 _Trail[24];    // its way: pixels from it, and seconds ago

const vec3 SHADES[10] = vec3[](vec3(22, 4, 18), vec3(40, 6, 28), vec3(66, 9, 42), vec3(100, 14, 58), vec3(142, 20, 74),
    vec3(188, 34, 92), vec3(228, 62, 118), vec3(252, 116, 162), vec3(255, 190, 216), vec3(255, 238, 246));

// Seconds in which the tail fades, and pixels that the glow reaches into the soil.
const float TAIL_AGE = 1.06, HALO = 30.0;

float hash(vec2 at) { return fract(sin(dot(mod(at, 289.0), vec2(12.9898, 78.233))) * 43758.5453); }

float noise(vec2 at) {
    vec2 cell = floor(at), k = smoothstep(0.0, 1.0, at - cell);
    return mix(mix(hash(cell), hash(cell + vec2(1, 0)), k.x), mix(hash(cell + vec2(0, 1)), hash(cell + vec2(1, 1)), k.x), k.y);
}

vec3 shade(float level) { return toLinear(SHADES[int(clamp(level + 0.5, 0.0, 9.0))] / 255.0); }

// Seconds since the clot last passed this column; below 0 when it didn't.
float passed(float dx) {
    for (int i = 1; i < 24; i++) {
        vec2 newer = _Trail[i - 1].xy, older = _Trail[i].xy;
        if ((dx - newer.x) * (dx - older.x) < 0.0) return mix(newer.y, older.y, (dx - newer.x) / (older.x - newer.x));
    }
    return -1.0;
}

// The tail's shade here, below 1 outside of it. Its strands stay where they were left, and wind apart as they cool.
float tail(vec2 cell, vec2 off, float radius) {
    float age = passed(off.x), young = 1.0 - age / TAIL_AGE;
    if (age < 0.0) return 0.0;
    float across = off.y + 6.0 * age + age * 5.0 * sin(cell.x * 0.045);
    float inside = 1.0 - abs(across) / (radius * (0.25 + 0.65 * young * young));
    float strands = noise(vec2(cell.x * 0.05, across * 0.45 + 9.0)) + 0.5 * noise(cell * 0.21 + _State.x);
    return inside <= 0.0 ? 0.0 : young * (2.5 + 4.5 * sqrt(inside)) + 3.2 * (strands - 0.8);
}

vec4 paint() {
    vec2 cell = floor(spot), off = cell + 0.5 - _Clot.xy;
    if (_Clip > 0.5 && cell.y >= 0.0) discard;
    float t = _State.x, radius = max(_Clot.z * _Clot.w, 0.5), grain = dither(ivec2(cell) & 3) - 0.5;

    // Speed flattens it, and fear makes its rim shiver.
    float haste = min(abs(_State.z) / 700.0, 1.0), angle = atan(off.y, off.x);
    float rim = 1.0 + 0.06 * sin(angle * 5.0 + t * 4.0)
        + (0.04 + 0.08 * _State.y) * sin(angle * 9.0 - t * (7.0 + 14.0 * _State.y));
    float far = length(off * vec2(1.0 - 0.25 * haste, 1.0 + 0.15 * haste)) / (radius * rim);

    float level = tail(cell, off, radius);
    if (far < 1.0) {
        float boil = noise(off * 0.2 + vec2(t * 1.3, -t * 2.1));
        float arm = pow(0.5 + 0.5 * sin(angle * 3.0 + far * 7.0 - t * 7.0 + 2.5 * boil), 2.0);
        float heart = (5.5 + 2.5 * _State.w) * (1.0 - smoothstep(0.08, 0.62, far));
        level = (1.0 - far) * radius < 1.3 ? 7.0 : 2.8 + heart + 3.6 * arm * smoothstep(0.15, 0.5, far) + 0.8 * pow(far, 4.0);
    }
    level += 0.7 * grain;
    if (level >= 2.5 || far < 1.0) return vec4(shade(level), tint.a);

    float halo = max(1.0 - (far - 1.0) * radius / HALO, 0.0);
    float glow = max(halo * halo * _State.w * _Clot.w, max(level - 0.4, 0.0) * 0.16);
    return vec4(shade(5.0), floor(glow * 8.0 + 0.5 + grain) / 10.0 * tint.a);
}
