// The salt fog that the ooze breathes out: wisps stream from its maw, turn upward and widen. One sees through them.
#cells world
#include Plume

// The maw's place, 1 or -1 for a den at the right or left end of the map, and a number of its own; then how high the fog stands
// over the maw, how far it has risen, and how much of it is left, from 0 to 1.
uniform vec4 _A, _B;

// From the thinnest to the thickest fog: its colours, and how much they hide.
const vec3 FOG[3] = vec3[](vec3(0.74, 0.72, 0.84), vec3(0.86, 0.85, 0.93), vec3(0.97, 0.96, 1.0));
const float HIDES[3] = float[](0.32, 0.56, 0.78);

// How well one sees the fog in full darkness.
const vec3 NIGHT = vec3(0.10, 0.10, 0.15);

vec4 paint() {
    vec2 at = (floor(spot) + 0.5 - _A.xy) * vec2(_A.z, 1.0);
    float high = max(at.y, 0.0), up = high / max(_B.x, 1.0);
    if (up > 1.0) return vec4(0.0);

    // The breath leaves the maw flat and then rises.
    float sway = 9.0 * min(high / 60.0, 1.0) * sin(high / 34.0 - 40.0 * PI * _B.y / PERIOD);
    float away = at.x + 74.0 * (1.0 - exp(-high / 30.0)) + sway;
    float wide = 9.0 + 84.0 * (1.0 - exp(-high / 95.0)), across = away / wide;
    float below = min(at.y, 0.0) / 7.0, torn = 0.5 + 1.5 * min(high / 50.0, 1.0);
    float body = 1.0 - across * across - below * below - 2.0 * (1.0 - _B.z) - 1.5 * smoothstep(0.6, 1.0, up);
    if (body + 0.5 * torn < 0.12) return vec4(0.0);
    float large = rising(vec2(away, at.y), vec2(32.0, 32.0), _B.y, _A.w);
    vec2 curled = vec2(away + 34.0 * (large - 0.5), at.y);
    float streak = rising(curled, vec2(16.0, 64.0), _B.y, _A.w + 3.0), fine = rising(curled, vec2(8.0, 32.0), _B.y, _A.w + 5.0);
    body += torn * (0.65 * streak + 0.35 * fine - 0.5);
    if (body < 0.12) return vec4(0.0);
    int tone = body < 0.42 ? 0 : body < 0.85 ? 1 : 2;
    vec3 light = lit();
    return vec4(shown(FOG[tone]) * (light + NIGHT * clamp(1.2 - 1.4 * luma(light), 0.0, 1.0)), HIDES[tone]);
}
