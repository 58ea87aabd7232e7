// Smoke over embers. It is one dark body, which widens, bends with the wind and is torn into shreds at the top.
#cells world
#include Plume

// The embers' place, the column's height, and a number of its own; then how far the wind drives its top, how far the smoke has
// risen, how much of its height it has reached, and how thick it still is, from 0 to 1.
uniform vec4 _A, _B;

// From the shaded side to the lit one, and the glow of the embers on it, from above them to their middle.
const vec3 SMOKE[3] = vec3[](vec3(0.15, 0.13, 0.16), vec3(0.24, 0.21, 0.24), vec3(0.36, 0.32, 0.34));
const vec3 GLOW[3] = vec3[](vec3(0.40, 0.19, 0.17), vec3(0.74, 0.29, 0.13), vec3(1.0, 0.68, 0.26));

// How well one sees the smoke in full darkness.
const vec3 NIGHT = vec3(0.52, 0.52, 0.68);

vec4 paint() {
    vec2 at = floor(spot) + 0.5 - _A.xy;
    float up = at.y / _A.z;
    if (up < 0.0 || up > 1.0) return vec4(0.0);

    float sway = 8.0 * up * sin(7.0 * up - 24.0 * PI * _B.y / PERIOD + _A.w);
    float away = at.x - _B.x * pow(up, 1.5) - sway;
    float across = away / (mix(4.5, 46.0, pow(up, 0.9)) * (0.4 + 0.6 * _B.w)), torn = 1.0 + 2.4 * up;
    if (0.9 - across * across + 0.5 * torn < 0.0) return vec4(0.0);
    vec2 curled = vec2(away, at.y) + vec2(26.0, -22.0) * (rising(vec2(away, at.y), vec2(32.0, 32.0), _B.y, _A.w + 3.0) - 0.5);
    float large = rising(curled, vec2(16.0, 32.0), _B.y, _A.w);
    float small = rising(curled - vec2(0.6 * at.y, 0.0), vec2(8.0, 32.0), _B.y, _A.w);

    // It frays from its rim inwards, and the more the higher it is. Low down its middle holds it together.
    float gone = 1.0 - _B.w, end = smoothstep(0.4, 1.1, up / max(_B.z, 0.01)), ragged = torn * min(1.6 * abs(across) + up, 1.0);
    float body = 0.9 - across * across + ragged * (0.5 * large + 0.5 * small - 0.5) - 2.2 * end * end - 1.5 * pow(gone, 4.0);
    if (body < 0.0) return vec4(0.0);

    int tone = int(clamp(1.5 - 1.3 * across + 2.0 * (large - 0.5) + 2.2 * (small - 0.5), 0.0, 2.0));
    vec3 light = lit();
    float dark = clamp(1.2 - 1.4 * luma(light), 0.0, 1.0);

    // The embers shine into the smoke above them, farther at night.
    float fire = 1.0 - at.y / mix(32.0, 60.0, dark) - 0.4 * across * across + 0.6 * (small - 0.5) - gone;
    if (fire > 0.0) return vec4(shown(GLOW[int(min(3.6 * fire, 2.0))]), 1.0);
    return vec4(shown(SMOKE[tone]) * (light + NIGHT * dark), body < 1.1 * up * up ? 0.6 : 0.94);
}
